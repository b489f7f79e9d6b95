import { denyCamera } from './camera';
import { crop, photo, photoOfWall, pick } from './files';
import { expect, test, type World } from './preview';
import { host, press, sees, waitForNoToast } from './userActions';

const added = async (world: World) => (await world.requests('/v1/contact/faces', 'POST')).map(({ body }) => body);

test('a teacher uploads a photo of her face, replaces it with one from the camera, and sees it registered', async ({
  page,
  world,
}) => {
  await world.time('2026-12-02 10:00');
  await world.open({ as: 'teacher', open: 'FaceStack' });
  await expect(page.getByText('职工人脸录入')).toHaveCount(0); // only for the principal
  await sees(page, '家长人脸录入');
  await press(page, /^我的人脸录入/);

  await pick(page, () => press(page, '上传本地照片'), photoOfWall());
  await press(page, '取消');
  await expect(page.getByRole('alert')).toHaveCount(0);
  await pick(page, () => press(page, '上传本地照片'), photoOfWall());
  await crop(page);
  await sees(page, '人脸不符合规范，请重新选择');
  await world.faults({ method: 'PUT', status: 500 });
  await pick(page, () => press(page, '上传本地照片'), photo(900, 600));
  await crop(page);
  await sees(page, '上传失败,请重新拍照上传');
  await waitForNoToast(page);
  await world.faults({ path: '*/detectFace', status: 400, body: { message: '图片无法识别' } });
  await pick(page, () => press(page, '上传本地照片'), photo(900, 600));
  await crop(page);
  await sees(page, '上传失败,请重新拍照上传');
  expect(await added(world)).toEqual([]);

  await world.faults({ path: '*/detectFace', body: {} }); // an answer without a count refuses no photo
  await pick(page, () => press(page, '上传本地照片'), photo(900, 600));
  await crop(page);
  await sees(page, '已完成');
  expect(await added(world)).toEqual([{ faceUrl: expect.stringMatching(/\/face\/2026-12-02\/\w{8}\.jpeg$/) }]);
  await press(page, /^我的人脸录入\s*已录入/);

  await sees(page, '人脸注册中');
  await sees(page, /^请等待终端检测/);
  await press(page, '重新上传');
  await sees(page, '请先阅读和同意底部的协议');
  await press(page, '确定');
  await page.getByRole('checkbox', { name: '我已阅读并同意' }).click();
  await press(page, '重新上传');
  await press(page, '直接拍摄');
  await expect(page.locator('video')).toHaveJSProperty('paused', false);
  await press(page, '拍照');
  await sees(page, '已完成');
  await expect(page.getByRole('button', { name: '拍照' })).toHaveCount(0);

  await world.time('2026-12-02 10:30');
  await host(page, 'emit', 'activity_on_resume');
  await sees(page, '人脸注册成功');
  await expect(page.getByText(/^请等待终端检测/)).toHaveCount(0);
  const [own] = (await world.as('teacher').get<{ faceList: { id: number }[] }>('/v1/contact/faces/info')).faceList;
  const [replaced] = (await world.requests(`/v1/contact/faces/${own?.id}`)).map(({ body }) => body);
  expect(replaced).toEqual({ faceId: own?.id, relation: '', faceUrl: expect.any(String) });
});

test("a message says why the camera can't be used, and the camera starts once the reason is gone", async ({
  page,
  world,
}) => {
  const allowCamera = await denyCamera(page);
  const link = `FaceStack?initialRoute=FaceInputScreen&studentId=${await world.id('李沐辰')}`;
  await world.open({ as: 'parent', open: link });
  await sees(page, '李沐辰'); // whose face it will be
  await sees(page, '相机权限已关闭');
  await allowCamera();
  await expect(page.locator('video')).toHaveJSProperty('paused', false);

  await world.faults({ path: '*/faceUpload', status: 400, body: { message: '照片太暗' }, times: 1 });
  await press(page, '拍照');
  await sees(page, '上传失败，请检查图片是否正确');
  await world.faults({ path: '*/detectFace', body: { faceNum: '0' }, times: 1 });
  await press(page, '拍照');
  await sees(page, '人脸不符合规范，请重新拍摄');
  await press(page, '拍照');
  await sees(page, '上传成功');
  const { faceList } = await world.as('father').get<{ faceList: object[] }>('/v1/contact/faces/info');
  expect(faceList).toContainEqual(expect.objectContaining({ name: '学生本人', isStudentSelf: true }));
});

test("a child's existing profile picture is cropped as the face photo, without the camera", async ({ page, world }) => {
  const id = await world.id('李沐辰');
  const open = (avatar: string) =>
    world.open({
      as: 'parent',
      open: `FaceStack?initialRoute=FaceInputScreen&studentId=${id}&avatar=${encodeURIComponent(avatar)}`,
    });
  await open('/production/people/nobody');
  await expect(page.locator('video')).toBeVisible();

  await open('/production/people/boy-3.png');
  const camera = await page.evaluateHandle(() => {
    const asked: unknown[] = [];
    navigator.mediaDevices.getUserMedia = (wanted) => Promise.reject(asked.push(wanted));
    return asked;
  });
  await crop(page);
  await sees(page, '上传成功');
  await expect(page.locator('.root')).toHaveCount(0);
  expect(await camera.jsonValue()).toEqual([]); // the photo exists already, so the camera isn't used
  const [face] = (await world.requests('/hrFace/faceUpload')).map(({ body }) => body as { faceUrl: string });
  const size = await page.evaluate(async (address) => {
    const { width, height } = await createImageBitmap(await (await fetch(address)).blob());
    return [width, height];
  }, face?.faceUrl ?? '');
  expect(size).toEqual([400, 400]);
});

test('in a school without a face terminal the principal goes straight to the faces of a class', async ({
  page,
  world,
}) => {
  await world.as('principal').put('/v1/contact/faces/status', { status: 0 });
  await world.open({ as: 'principal', open: 'FaceStack' });
  await expect(page.getByText('我的人脸录入')).toHaveCount(0);
  await sees(page, /^本班宝贝人脸录入完成率/);
  expect(await world.requests('/faces/stats')).toEqual([]);
});
