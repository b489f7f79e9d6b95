import type { Locator, Page } from '@playwright/test';
import { photo, pick } from './files';
import { expect, test, type World } from './preview';
import { doubleTap, press, tap, waitForRecording, webPage } from './userActions';

type Case = {
  as: string;
  open: string;
  /** Opens the page with the control that is tapped twice. */
  prepare?: (page: Page) => Promise<unknown>;
  target: (page: Page) => Locator;
  /** Expects what the first tap does, and nothing else. */
  expectOneEffect: (page: Page, world: World) => Promise<unknown>;
};

test.use({ reducedMotion: 'no-preference' });

const button = (name: string | RegExp) => (page: Page) => page.getByRole('button', { name, exact: true }).last();
const activity = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

const cases: Record<string, Case> = {
  'a page that opens ticks nothing': {
    as: 'teacher',
    open: 'NoticeStack?initialRoute=NoticeCreateScreen',
    prepare: (page) => press(page, /^发布范围/),
    target: button('选择班级'),
    async expectOneEffect(page) {
      await page.getByRole('checkbox', { name: '小一班' }).click();
      await expect(button(/^确定/)(page)).toHaveText('确定(1)');
    },
  },
  'a page that comes back publishes nothing': {
    as: 'teacher',
    open: 'NoticeStack?initialRoute=NoticeCreateScreen',
    async prepare(page) {
      await page.getByPlaceholder('请输入标题').fill('周五春游');
      await webPage(page).getByRole('textbox', { name: '正文' }).fill('请带好水壶');
      await press(page, /^发布范围/);
      await page.getByRole('radio', { name: '全园可见' }).click();
      await press(page, '完成');
      await press(page, '预览');
      await page.getByRole('tab', { name: '选择音乐' }).click();
      await press(page, '全部音乐');
    },
    target: button('完成'),
    async expectOneEffect(page, world) {
      await expect(page.getByRole('tab', { name: '选择音乐' })).toBeVisible();
      await press(page, '返回');
      await expect(page.getByPlaceholder('请输入标题')).toHaveValue('周五春游');
      expect(await world.requests('/notices', 'POST')).toEqual([]);
    },
  },
  'a signature page that opens gets no stroke': {
    as: 'parent',
    open: 'NoticeStack?initialRoute=ParentIndexScreen',
    prepare: (page) => tap(page, '小一班家长会通知'),
    target: button('去签字'),
    expectOneEffect: (page) => expect(webPage(page).getByText('请在此处签名')).toBeVisible(),
  },
  'a weekly plan is opened, not overwritten': {
    as: 'principal',
    open: 'WeeklyPlanStack',
    target: button('编辑'),
    async expectOneEffect(page) {
      await press(page, '返回');
      await expect(page.getByText('活动尚未保存，确定离开吗？')).toBeHidden();
      await expect(button('编辑')(page)).toBeVisible();
    },
  },
  'only one activity is deleted': {
    as: 'principal',
    open: 'WeeklyPlanStack?date=2025-01-01',
    prepare: (page) => press(page, '新建活动'),
    target: button('删除上午'),
    async expectOneEffect(page) {
      await expect(activity(page, '上午')).toBeHidden();
      await expect(activity(page, '下午')).toBeVisible();
    },
  },
  'only one picture is deleted': {
    as: 'parent',
    open: 'ExampleStack?initialRoute=UploadPage',
    async prepare(page) {
      await pick(page, () => button('上传图片')(page).click(), photo(40, 30), photo(50, 30), photo(60, 30));
      await expect(page.getByRole('button', { name: /^查看图片/ })).toHaveCount(3);
    },
    target: button('删除图片1'),
    async expectOneEffect(page) {
      await button('上传图片')(page).click({ trial: true });
      await expect(page.getByRole('button', { name: /^查看图片/ })).toHaveCount(2);
    },
  },
  'a recording starts, and is not paused': {
    as: 'parent',
    open: 'CommonStack?initialRoute=AudioRecorderScreen',
    target: button('开始录音'),
    expectOneEffect: waitForRecording,
  },
  'a list of classes opens, and stays open': {
    as: 'teacher',
    open: 'EntrustStack',
    target: button('小班-小一班'),
    expectOneEffect: (page) => expect(page.getByRole('radio', { name: '小班-小一班' })).toBeVisible(),
  },
  'a region is chosen, not the first city in it': {
    as: 'teacher',
    open: 'CommonStack?initialRoute=CreateEditAddress',
    prepare: (page) => press(page, /^地区/),
    target: (page) => page.getByRole('radio', { name: '浙江省' }),
    async expectOneEffect(page) {
      await expect(page.getByRole('radio', { name: '杭州市' })).toBeVisible();
      await expect(page.getByRole('tab')).toHaveText(['浙江省', '请选择']);
    },
  },
  'a menu opens, and nothing in it is chosen': {
    as: 'parent',
    open: 'ExampleStack?initialRoute=LongForm',
    prepare: (page) => press(page, '表单'),
    target: button('图片'),
    async expectOneEffect(page) {
      await expect(page.getByRole('menuitem', { name: '打开摄像头' })).toBeVisible();
      await page.getByRole('menuitem', { name: '取消' }).click();
    },
  },
};

for (const [title, { as, open, prepare, target, expectOneEffect }] of Object.entries(cases))
  for (const pause of [60, 150, 250])
    test(`after a double tap, ${title}: ${pause} ms between the taps`, async ({ page, world }) => {
      await world.open({ as, open });
      await prepare?.(page);
      await doubleTap(page, pause, target(page));
      await expectOneEffect(page, world);
    });

test("two quick taps both count on a stepper's plus button, and on two checkboxes", async ({ page, world }) => {
  await world.open({ open: 'ExampleStack?initialRoute=LongForm' });
  await press(page, '表单');
  await doubleTap(page, 60, button('增加')(page));
  const age = page.getByRole('group', { name: '年龄' }).getByRole('textbox');
  await expect(age).toHaveValue('2');
  await button('增加')(page).press('Enter');
  await expect(age).toHaveValue('3');
  const hobbies = ['钓鱼', '跑步'].map((name) => page.getByRole('checkbox', { name }));
  await doubleTap(page, 60, ...(hobbies as [Locator, Locator]));
  for (const hobby of hobbies) await expect(hobby).toBeChecked();
});
