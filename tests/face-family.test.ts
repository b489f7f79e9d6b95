import type { Page } from '@playwright/test';
import { agree, upload } from './faces';
import { crop, photo, photoOfWall, pick } from './files';
import { expect, test } from './preview';
import { button, chooseOption, host, press, sees, tap } from './userActions';

test('a parent replaces, adds and deletes the face photos of the family', async ({ page, world }) => {
  const sentRequests = async (method: string) =>
    (await world.requests('', method)).filter(({ path }) => path.includes('/faces'));
  await world.faults({ path: '/v1/contact/faces/status', status: 403, times: 1 });
  await world.open({ as: 'parent', open: 'FaceStack?initialRoute=ParentFaceScreen&name=李沐辰' });
  await sees(page, '请录入学生人脸'); // the child's face, which every school needs
  await host(page, 'emit', 'activity_on_resume');
  await press(page, '上传爸爸的人脸'); // doesn't ask for the agreement again
  await upload(page);
  await sees(page, '人脸等待注册');
  expect((await sentRequests('PUT')).map(({ body }) => body)).toMatchObject([{ relation: '爸爸' }]);

  await world.faults({ path: '/v1/contact/faces/info', body: { isNeedBindCard: 1, faceList: [] } });
  await host(page, 'emit', 'activity_on_resume');
  await expect(button(page, '查看爸爸的人脸')).toHaveCount(0);
  await agree(page);
  await press(page, '上传奶奶的人脸');
  await sees(page, '需要先绑定考勤卡');
  await press(page, '去绑卡');
  await expect(page.getByRole('heading', { name: '绑定考勤卡' })).toBeVisible();
  await world.faults();
  await press(page, '返回');
  await expect(button(page, '查看爸爸的人脸')).toBeVisible();
  await press(page, '上传奶奶的人脸');
  await upload(page);
  await expect(button(page, '查看奶奶的人脸')).toBeVisible();
  const studentId = String(await world.id('李沐辰'));
  expect((await sentRequests('POST')).map(({ body }) => body)).toMatchObject([{ studentId, relation: '奶奶' }]);
  const [task, ...others] = await world.requests('/point/tasks', 'POST');
  expect(task?.body).toEqual({ taskId: 'face_upload' });
  expect(others).toEqual([]); // only a new face earns flowers, not a replaced one

  await world.faults({ method: 'DELETE', status: 500, times: 1 });
  await press(page, '删除爸爸的人脸');
  const reload = page.waitForResponse(/faces\/info/); // the face may have been deleted although the request failed
  await press(page, '确定');
  await sees(page, '系统错误，请稍后再试');
  await reload;
  const before = await world.as('father').get<object>('/v1/contact/faces/info');
  await world.faults({ path: '/v1/contact/faces/info', body: before, delay: 2000, times: 1 });
  const lateAnswer = page.waitForResponse(/faces\/info/);
  await host(page, 'emit', 'activity_on_resume');
  await press(page, '确定');
  await expect(button(page, '添加爸爸的人脸')).toBeVisible();
  await lateAnswer;
  await expect(button(page, '添加爸爸的人脸')).toBeVisible();
  await expect(button(page, '查看奶奶的人脸')).toBeVisible();
});

const choosePhoto = async (page: Page, picture = photo(900, 600)) => {
  await pick(page, () => press(page, '上传本地照片'), picture);
  await crop(page);
};

test('a face is still replaced, not added again, after the platform has refused a photo for it', async ({
  page,
  world,
}) => {
  await world.open({ as: 'parent', open: 'FaceStack?initialRoute=ParentFaceScreen' });
  await press(page, '上传爸爸的人脸');
  await world.faults({
    path: '/v1/contact/faces/*',
    method: 'PUT',
    status: 400,
    body: { message: '照片不清晰' },
    times: 1,
  });
  await choosePhoto(page);
  await sees(page, '照片不清晰');
  await choosePhoto(page);
  await sees(page, '已完成');
  expect(await world.requests('/contact/faces', 'POST')).toEqual([]);
});

test('a face that was deleted while it is being replaced is added again, even after a photo without a face', async ({
  page,
  world,
}) => {
  await world.open({ as: 'parent', open: 'FaceStack?initialRoute=ParentFaceScreen' });
  await press(page, '上传爸爸的人脸');
  const father = world.as('father');
  const { faceList } = await father.get<{ faceList: { id: number; name: string }[] }>('/v1/contact/faces/info');
  await father.delete(`/v1/contact/faces?faceId=${faceList.find(({ name }) => name === '爸爸')?.id}`);

  await choosePhoto(page);
  await sees(page, '该人脸不存在或已删除');
  await choosePhoto(page, photoOfWall());
  await sees(page, '人脸不符合规范，请重新选择');
  await choosePhoto(page);
  await expect(button(page, '查看爸爸的人脸')).toBeVisible();
});

test("teachers see whose face photos are missing in a class; without a terminal only the child's own photo counts", async ({
  page,
  world,
}) => {
  const showsTabs = async (...names: string[]) => {
    for (const name of names) await expect(page.getByRole('tab', { name, exact: true })).toBeVisible();
  };
  const people = (...names: string[]) => names.map((name, id) => ({ id: id + 1, name, faceUrl: '' }));
  const lists = { unenrolledList: people(...'赵钱孙李周吴郑'), enrolledList: people('') };
  await world.faults({ path: '/v1/contact/faces', body: lists, times: 1 });
  await world.open({ as: 'teacher', open: 'FaceStack?initialRoute=ParentFaceListScreen' });
  await showsTabs('未录入 (7)', '已录入 (1)');
  await expect(page.getByText('完成率')).toHaveCount(0);
  await page.getByRole('tab', { name: '已录入 (1)' }).click();
  await sees(page, '未知名');

  await world.as('principal').put('/v1/contact/faces/status', { status: 0 });
  await world.faults({ path: '/v1/contact/faces', body: lists, times: 1 });
  await host(page, 'emit', 'activity_on_resume');
  await expect(page.getByText('完成率为13%')).toBeVisible();

  await world.faults({ path: '/v1/contact/faces', status: 403, times: 1 });
  await press(page, '小一班');
  await chooseOption(page, '小二班');
  await sees(page, '数据获取失败！');
  await press(page, '点击重试');
  await expect(page.getByRole('tab', { name: /^已录入/, selected: true })).toBeVisible();
  await page.getByRole('tab', { name: /^未录入/ }).click();
  await tap(page, '陈一鸣');
  await sees(page, '请录入学生人脸');
  await agree(page);
  await press(page, '录入人脸');
  await upload(page);
  await expect(button(page, '修改人脸')).toBeVisible();
  await press(page, '返回');
  await expect(page.getByText('陈一鸣')).not.toBeInViewport(); // the child is under the other tab now

  // The sheet shows the class whose albums the link has opened as chosen.
  const albums = `ArchivesListScreen&schDeptId=${await world.id('小二班')}`;
  await host(page, 'open', `rn://GrowthArchivesStack?initialRoute=${albums}`);
  await press(page, '快速采集');
  await press(page, /小二班$/);
  await expect(page.getByRole('radio', { name: '小二班' })).toBeChecked();

  const link = `FaceStack?initialRoute=ParentFaceScreen&id=${await world.id('陈一鸣')}`;
  await world.open({ as: 'nurse', open: link }); // the nurse may only look
  await expect(page.getByRole('button', { name: '查看人脸' })).toBeDisabled();
  await expect(page.getByText(/修改人脸|我已阅读并同意/)).toHaveCount(0);
});
