import type { Page } from '@playwright/test';
import { photo, pick } from './files';
import { expect, test, type World } from './preview';
import { button, chooseOption, host, press, sees, tap, visitOtherPage, waitForNoToast, webPage } from './userActions';

const BOOKS = '/v1/interaction/picture-books';
/** A book that all packages have, one that only the large packages have, and one that is unknown. */
const BEAR = '9787532150120';
const ELEPHANT = '9787532151424';
const UNKNOWN = '0012345678905';
/** Two more that every library has. */
const RABBIT = '9787532150137';
const PIG = '9787532150144';

type Book = { bookId: string; stockQuantity: number };
type Shelf = { books: Book[] };

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

const scan = async (page: Page, isbn: string) => {
  await expect(page.locator('video')).toBeVisible();
  await host(page, 'hold', isbn);
  await expect(page.locator('video')).toHaveCount(0);
  await host(page, 'hold', ''); // or the next page with a camera reads it, too
};

test('an empty library is filled by a package, by scanning and by hand', async ({ page, world }) => {
  await test.step('the principal imports a package', async () => {
    await world.open({ as: 'principal', scene: 'empty', open: 'BookStack' });
    await sees(page, '没有相关图书');
    await tap(page, '图书库');
    await press(page, '图书入库');
    await tap(page, '栖果图书库');
    await button(page, '导入').first().click();
    await press(page, '确定');
    await sees(page, '导入完成');
    await expect(page.getByText('已导入')).toHaveCount(1);

    // The answer is lost, but the package has been imported, and no book of it twice.
    await world.faults({ path: '*/actions/import', lose: true });
    await press(page, '批量导入');
    await press(page, '确定');
    await sees(page, '网络中断，可能已提交成功');
    await sees(page, '本套餐已全部导入');
    await press(page, '取消');
    await world.faults();
    expect((await world.as('principal').get<Shelf>(`${BOOKS}?perPage=300`)).books).toHaveLength(120);
    await press(page, '返回');
    await expect(page.getByRole('heading', { name: '情绪管理' })).toBeVisible();
  });

  const addByScan = async (isbn: string) => {
    await press(page, '图书入库');
    await tap(page, '扫码入库');
    await scan(page, isbn);
  };

  await test.step('scanning a book that the publishers know fills in its details', async () => {
    await addByScan(ELEPHANT);
    await expect(field(page, '书名:')).toHaveValue('小象爱刷牙');
    await press(page, '确认添加');
    await sees(page, '添加成功');
  });

  await test.step('the principal types in the details of an unknown book', async () => {
    await addByScan(UNKNOWN);
    await sees(page, '没有找到此书信息');
    await press(page, '重新扫描');
    await press(page, '手动录入');
    await waitForNoToast(page);
    await press(page, '确认添加');
    await sees(page, '请输入书名');
    await field(page, '书名:').fill('我们班的故事');
    await field(page, 'ISBN:').fill(UNKNOWN);
    await field(page, '作者:').fill('小一班');
    await field(page, '内容:').fill('孩子们自己画的书');
    await field(page, '库存:').fill('2');
    await waitForNoToast(page);
    await press(page, '确认添加');
    await sees(page, '请上传封面!');
    await pick(page, () => button(page, '上传图片').first().click(), photo(300, 400));
    await expect(page.getByRole('button', { name: '查看图片1' })).toBeVisible();
    await pick(page, () => press(page, '上传图片'), photo(30, 40), photo(40, 40), photo(40, 30));
    const topOf = async (number: number) => (await button(page, `查看图片${number}`).last().boundingBox())?.y ?? 0;
    await expect.poll(async () => (await topOf(3)) - (await topOf(1)), 'three pictures should fill a row').toBe(0);
    await press(page, '添加分类');
    await waitForNoToast(page);
    await press(page, '确认');
    await sees(page, '请选择分类！');
    await page.getByRole('checkbox', { name: '艺术启蒙' }).click();
    await press(page, '确认');
    await press(page, '确认添加');
    await sees(page, '添加成功');
  });

  // Books without a category are found, too.
  await world.faults({ path: '*/picture-books/categories', body: { categories: [] } });

  await test.step('scanning a book that the library already has adds one copy to its stock', async () => {
    for (const copies of [2, 3]) {
      await addByScan(BEAR);
      await sees(page, '书库里已存在此书');
      await expect(field(page, '书名:')).not.toBeEditable();
      await waitForNoToast(page);
      await press(page, '添加库存');
      await sees(page, '添加成功');
      const { stockQuantity } = await world.as('principal').get<Book>(`${BOOKS}/by-isbn/${BEAR}`);
      expect(stockQuantity).toBe(copies);
    }
  });

  await test.step('a book is found by its name', async () => {
    await page.getByPlaceholder('请输入书名').fill(' 我们班 ');
    await page.keyboard.press('Enter');
    await press(page, /^我们班的故事/);
    await sees(page, /^总库存：2 本/);
  });
});

/** Takes back all books that the class has borrowed, and adds five copies of each of three books. */
async function prepareBooks(world: World, className: string) {
  const school = world.as('principal');
  await school.put(`${BOOKS}/return`, { classId: await world.id(className) });
  const books = await Promise.all([BEAR, RABBIT, PIG].map((isbn) => school.get<Book>(`${BOOKS}/by-isbn/${isbn}`)));
  for (const book of books)
    await school.put(`${BOOKS}/${book.bookId}`, {
      ...book,
      summaryImageUrls: [],
      categoryIds: [3],
      stockQuantity: book.stockQuantity + 5,
    });
  return async (isbn: string, child: string) => {
    const { bookId } = await school.get<Book>(`${BOOKS}/by-isbn/${isbn}`);
    await school.post(`${BOOKS}/${bookId}/borrow`, { studentId: await world.id(child) });
  };
}

test("on Friday a teacher lends out books by scanning, and a mother sees her child's books and plays their audio", async ({
  page,
  world,
  context,
}) => {
  await world.time('2026-12-18 16:30');
  await world.open({ as: 'teacher', open: 'BookStack' });
  await prepareBooks(world, '小二班');
  await press(page, '小一班');
  await chooseOption(page, '小二班');
  await tap(page, '扫码发书');
  // Presses the lower edge of the child's row, close to the next child's button.
  await button(page, '发放图书给陈一鸣').hover();
  const box = await button(page, '发放图书给陈一鸣').boundingBox();
  await page.mouse.click((box?.x ?? 0) + 20, (box?.y ?? 0) + (box?.height ?? 0) + 16);
  await scan(page, BEAR);
  await expect(button(page, '继续发放下一本')).toBeVisible();
  // On a busy phone, both taps of a double tap arrive before the next render.
  await button(page, '继续发放下一本').evaluate((element: HTMLElement) => {
    element.click();
    element.click();
  });
  await scan(page, RABBIT);
  await sees(page, '小兔爱刷牙');
  await sees(page, '陈一鸣'); // who gets it
  await waitForNoToast(page);
  await press(page, '确认发放');
  await sees(page, '操作完成');

  // The way back from the next scan leads to the class, not to the book that has just been lent.
  await tap(page, '扫码发书');
  await button(page, /^发放图书给/)
    .last()
    .click();
  await scan(page, PIG);
  await press(page, '继续发放下一本');
  await expect(page.locator('video')).toBeVisible();
  await press(page, '返回');
  await press(page, /^陈一鸣/);
  await expect(page.getByText('借阅时间：2026-12-18')).toHaveCount(2);

  const mother = await world.open({ as: 'siblings' }, await context.newPage());
  await host(mother, 'switchChild', '陈一鸣');
  await host(mother, 'open', 'rn://BookStack?initialRoute=ParentsIndexScreen');
  await tap(mother, '借阅记录');
  await sees(mother, '借阅时间：2026-12-18');
  await expect(button(mother, '确认还书')).toHaveCount(0);
  await press(mother, /^小熊找朋友.*借阅时间：2026-12-18/);
  await mother.getByRole('tab', { name: '精读指导' }).click();
  await expect(webPage(mother).getByText('读前聊一聊')).toBeVisible();
  await tap(mother, '听音频');
  await press(mother, '播放');
  await sees(mother, '00:01');
  await visitOtherPage(mother);
  await expect(button(mother, '播放')).toBeVisible();
  await press(mother, '上一首');
  await sees(mother, '已经是第一首了');
});

test('on Monday books come back: by a scan, from one child, and from the whole class', async ({ page, world }) => {
  await world.time('2026-12-21 09:00');
  await world.open({ as: 'teacher', open: 'BookStack' });
  const lend = await prepareBooks(world, '小一班');
  await lend(BEAR, '李沐辰');
  await lend(RABBIT, '李沐辰');
  await lend(BEAR, '董安然');
  await lend(PIG, '董安然');

  await tap(page, '借阅记录');
  await press(page, '图书模式');
  await page.getByRole('menuitem', { name: '图书模式' }).click(); // shown already: the menu stays open
  await page.getByRole('menuitem', { name: '宝贝模式' }).click();
  await sees(page, '共2名宝贝4本书');
  await press(page, '扫码还书');
  await scan(page, BEAR);
  await page.getByRole('checkbox', { name: '李沐辰' }).click();
  await press(page, '确定');
  await sees(page, '还书完成');
  await sees(page, '共2名宝贝3本书');

  await press(page, /^李沐辰/);
  await waitForNoToast(page);
  await press(page, '确认还书');
  await press(page, '确定');
  await sees(page, '还书完成');
  await sees(page, '没有记录');
  await press(page, '返回');
  await sees(page, '共1名宝贝2本书');

  await press(page, '提醒还书');
  await sees(page, '小一班：是否提醒借书超过7天未归还的宝贝?');
  await world.faults({ path: '*/return-reminders', lose: true, times: 1 });
  await press(page, '确定');
  await sees(page, '网络中断，可能已提交成功');
  await press(page, '确定');
  await sees(page, '上次提交可能已经成功，仍要再次提交吗？');
  await press(page, '确定');
  await sees(page, '提醒完成');
  await waitForNoToast(page);
  await press(page, '提醒还书');
  await sees(page, '今天你已经发过提醒了');
  await world.time('2026-12-22 00:10');
  await press(page, '提醒还书');
  await press(page, '取消');

  await press(page, '一键还书');
  await sees(page, '小一班：您确认要将所有在借书的状态更改为已还书状态吗?');
  await press(page, '确定');
  await sees(page, '共0名宝贝0本书');

  await page.getByRole('tab', { name: '排行榜' }).click();
  await press(page, '时间：全部');
  await page.getByRole('menuitem', { name: '近一周' }).click();
  await press(page, '类型：全部');
  await page.getByRole('menuitem', { name: '友谊' }).click();
  await expect(page.getByText('2本', { exact: true }).filter({ visible: true })).toHaveCount(2);
});

test("lending a book again after a lost response asks first, and a book that was taken off the shelf can't be lent", async ({
  page,
  world,
}) => {
  await world.open({ as: 'teacher', open: 'BookStack' });
  await prepareBooks(world, '小一班');
  await tap(page, '扫码发书');
  const scanFor = async (child: string, isbn: string) => {
    await press(page, `发放图书给${child}`);
    await scan(page, isbn);
  };
  await scanFor('李沐辰', RABBIT);
  await world.faults({ path: '*/borrow', lose: true, times: 1 });
  await press(page, '确认发放');
  await sees(page, '网络中断，可能已提交成功');
  await tap(page, '扫码发书');
  await scanFor('李沐辰', RABBIT);
  await press(page, '确认发放');
  await sees(page, '上次提交可能已经成功，仍要再次提交吗？');
  await press(page, '取消');

  await press(page, '图书库');
  await page.getByPlaceholder('请输入书名').fill('小兔爱刷牙');
  await page.keyboard.press('Enter');
  await press(page, /^小兔爱刷牙/);
  await press(page, '删除');
  await press(page, '删除');
  await sees(page, /^还有\d本未归还，不能删除$/);
  await waitForNoToast(page);
  await press(page, '下架');
  await sees(page, '操作完成');
  await expect(button(page, '已下架，点击上架')).toBeVisible();
  await press(page, '返回');
  await press(page, '返回');
  await tap(page, '扫码发书');
  await waitForNoToast(page);
  await scanFor('董安然', RABBIT);
  await sees(page, '此书已下架');
  await expect(button(page, '确认发放')).toHaveCount(0);
});

test("a teacher can scan again after a failed scan, and a book returned on one phone can't be returned on another", async ({
  page,
  world,
  context,
}) => {
  await world.open({ as: 'teacher', open: 'BookStack' });
  await press(page, '扫码发书');
  const scanForChild = async () => {
    await press(page, '发放图书给李沐辰');
    await scan(page, ELEPHANT);
  };
  await world.faults({ path: '*/by-isbn/*', status: 500 });
  await scanForChild();
  await sees(page, '系统错误，请稍后再试');
  await world.faults();
  await scanForChild();
  await tap(page, '下次再说');
  await scanForChild();
  await tap(page, '添加到书库');
  await press(page, '确认添加');
  await sees(page, '添加成功');
  await scanForChild();
  await press(page, '确认发放');
  await sees(page, '操作完成');

  const office = await world.open(
    { as: 'principal', open: 'BookStack?initialRoute=RecordListByStudentScreen' },
    await context.newPage(),
  );
  await press(office, '扫码还书');
  await scan(office, ELEPHANT);
  await expect(button(office, '确认还书')).toBeVisible();
  await page.bringToFront();
  await press(page, '图书库');
  await press(page, '扫码搜索');
  await world.faults({ path: BOOKS, status: 500 });
  await scan(page, ELEPHANT);
  await sees(page, '发生错误');
  await world.faults();
  await tap(page, '点击重试');
  await press(page, /^小象爱刷牙/);
  await sees(page, /可借数：0 本$/);
  await press(page, '返回');
  await page.getByPlaceholder('请输入书名').fill('小熊找朋友');
  await page.keyboard.press('Enter'); // the search ignores the code that was scanned
  await press(page, /^小熊找朋友/);
  const studentId = await world.id('李沐辰');
  await host(page, 'open', `rn://BookStack?initialRoute=BookListByStudentScreen&studentId=${studentId}&borrowStatus=0`);
  await waitForNoToast(page);
  await button(page, '确认还书').first().click();
  await press(page, '确定');
  await sees(page, '还书完成');
  await office.bringToFront();
  await press(office, '确认还书');
  await sees(office, '图书已归还');
  await sees(office, '此书没有借阅记录');
});
