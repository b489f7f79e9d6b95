import { expect, test } from './preview';
import { press, sees, signAndSave, tap, webPage } from './userActions';

test('a teacher writes a notice, the principal approves it, a parent signs it, and the teacher sees the signature', async ({
  page: teacher,
  context,
  world,
}) => {
  await world.open({ as: 'teacher', open: 'NoticeStack' }, teacher);
  await press(teacher, '发通知');
  await press(teacher, '新建空白通知');
  await teacher.getByPlaceholder('请输入标题').fill('周五去植物园');
  await webPage(teacher).getByRole('textbox', { name: '正文' }).click();
  await teacher.keyboard.type('请穿运动鞋');
  await press(teacher, '发布范围 请选择发布范围');
  await press(teacher, '选择班级');
  await teacher.getByRole('checkbox', { name: '小一班' }).click();
  await press(teacher, '确定(1)');
  await press(teacher, '完成');
  await teacher.getByRole('switch', { name: '是否需要签字' }).click();
  await press(teacher, '预览');
  await press(teacher, '完成');
  await sees(teacher, '发布成功');

  const parent = await world.open(
    { as: 'parent', open: 'NoticeStack?initialRoute=ParentIndexScreen' },
    await context.newPage(),
  );
  await expect(parent.getByText('小一班家长会通知')).toBeVisible();
  await expect(parent.getByText('周五去植物园')).toBeHidden();

  const principal = await world.open({ as: 'principal', open: 'NoticeStack' }, await context.newPage());
  await principal.getByRole('tab', { name: '待审核' }).click();
  await tap(principal, '周五去植物园');
  await expect(webPage(principal).getByText('请穿运动鞋')).toBeVisible();
  await press(principal, '通过');
  await press(principal, '确定');
  await sees(principal, '审核完成');

  await parent.bringToFront();
  await world.open({ as: 'parent', open: 'NoticeStack?initialRoute=ParentIndexScreen' }, parent);
  await tap(parent, '周五去植物园');
  await press(parent, /签字$/);
  await signAndSave(parent);
  await sees(parent, '提交成功');

  await teacher.bringToFront();
  await press(teacher, '知道了');
  await tap(teacher, '周五去植物园');
  await press(teacher, /点击查看统计详情/);
  await teacher.getByRole('tab', { name: '已签字(1)' }).click();
  await press(teacher, /^小一班/);
  await expect(teacher.getByText('李沐辰')).toBeVisible();
});
