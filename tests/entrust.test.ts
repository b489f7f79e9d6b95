import { note, noteField } from './entrustNotes';
import { expect, test } from './preview';
import { press, sees } from './userActions';

test('a parent adds a note, a teacher of the class reads it, and the parent deletes it', async ({
  page,
  world,
  context,
}) => {
  await world.open({ as: 'parent', open: 'EntrustStack' });
  await press(page, '添加');
  await press(page, '提交');
  await sees(page, '嘱托内容不能为空～');
  await noteField(page).fill('今天由奶奶来接，她带着红色的伞');
  await press(page, '提交');
  await sees(page, '添加成功');
  await expect(note(page, '红色的伞')).toBeVisible();

  const teacher = await world.open({ as: 'teacher', open: 'EntrustStack' }, await context.newPage());
  await expect(note(teacher, '红色的伞')).toContainText('未读');
  await note(teacher, '红色的伞').click();
  await sees(teacher, '小班-小一班');
  await press(teacher, '返回');
  await expect(note(teacher, '红色的伞')).not.toContainText('未读');
  await press(teacher, '小班-小一班');
  await teacher.getByRole('radio', { name: '大班-大二班' }).click();
  await expect(note(teacher, '红色的伞')).toHaveCount(0);

  await page.bringToFront();
  await world.faults({ method: 'DELETE', status: 500, times: 1 });
  await note(page, '红色的伞').click();
  await press(page, '删除');
  await press(page, '确定');
  await sees(page, '系统错误，请稍后再试');
  await press(page, '确定');
  await sees(page, '删除成功');
  await expect(note(page, '李沐辰的妈妈').first()).toBeVisible();
  await expect(note(page, '红色的伞')).toHaveCount(0);
});

test("when the connection is lost, a note stays in the form and isn't sent again without a question", async ({
  page,
  world,
}) => {
  await world.open({ as: 'parent', open: 'EntrustStack' });
  await press(page, '添加');
  await noteField(page).fill('水');
  await noteField(page).fill('');
  await press(page, '返回'); // nothing would be lost, so nothing is asked
  await press(page, '添加');
  await noteField(page).fill('水'.repeat(120));
  await sees(page, '100/100');

  await world.faults({ method: 'POST', lose: true, times: 1 });
  await press(page, '提交');
  await sees(page, '网络中断，可能已提交成功');
  await press(page, '返回');
  await press(page, '继续填写');
  await expect(noteField(page)).toHaveValue('水'.repeat(100));

  await press(page, '提交');
  await sees(page, '上次提交可能已经成功，仍要再次提交吗？');
  await press(page, '取消');
  await press(page, '返回');
  await press(page, '离开');
  await expect(note(page, '水水水')).toBeVisible();
});
