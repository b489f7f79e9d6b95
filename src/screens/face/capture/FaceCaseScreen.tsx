import { useState } from 'react';
import { openCropper } from '#/components/media/upload/ImageCropper';
import { pickMedia } from '#/components/media/upload/pickMedia';
import type { ScreenProps } from '#/components/navigation/routes';
import { usePage } from '#/components/navigation/usePage';
import { useTitle } from '#/components/navigation/useTitle';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { useAction } from '#/components/requests/useAction';
import { Button, toast } from '#/kit';
import { faceUpload, getFaceDetail, updateFaceUpload } from '#/screens/face/requests';
import { Analytics } from '#/services/analytics/Analytics';
import { quiet } from '#/services/question';
import { reportTask } from '#/services/reportTask';
import type { Id } from '#/services/serviceAddresses';
import { isTeacher } from '#/utils/build';
import { PhotoGuide } from './PhotoGuide';
import { storeFace } from './storeFace';

const SIDE = 800;

const loadFaces = quiet(getFaceDetail);

/** Whether a face is still stored; true if that can't be loaded. */
const isStored = (faceId: Id, studentId?: Id) =>
  loadFaces({ studentId }).then(
    ({ faceList }) => faceList.some(({ id }) => String(id) === String(faceId)),
    () => true,
  );

type Params = {
  studentId: Id;
  studentName: string;
  /** Whose face it is in the child's family, in words. */
  relation: string;
  isStudentSelf: boolean;
  /** Replaces the face `faceId`. */
  resetFace: boolean;
  faceId: Id;
};

/** Explains what a face photo must look like, takes one, and registers the face with the school's terminals. */
export function FaceCaseScreen({ route, navigation }: ScreenProps<'FaceStack', Params>) {
  const { studentId, studentName, relation, isStudentSelf, resetFace, faceId } = route.params ?? {};
  // A face that was deleted meanwhile can't be replaced: the next photo is added as a new face.
  const [isDeleted, setIsDeleted] = useState(false);
  const isNew = !(resetFace && faceId) || isDeleted;
  const page = usePage();
  useTitle(studentName);

  /** Returns why the photo can't be used, or undefined if it can. */
  const enrol = async (photo: string) => {
    const stored = await storeFace(photo, SIDE).catch(() => undefined);
    if (!stored) return '上传失败,请重新拍照上传';
    const { faceUrl, hasFace } = stored;
    if (!hasFace) {
      if (!isTeacher) Analytics.track('faceInput_add_fail');
      return '人脸不符合规范，请重新选择';
    }
    if (isNew) await faceUpload({ faceUrl, studentId, relation, isStudentSelf });
    else await updateFaceUpload({ faceId, faceUrl, relation });
    return undefined;
  };
  const enrolling = useAction(
    async (photo: string) => {
      toast.loading('处理中...');
      const failure = await enrol(photo).finally(toast.endLoading);
      if (failure) toast.middle(failure); // replaces a message that a failed request has shown
      return !failure;
    },
    {
      success: '已完成',
      closes: true,
      next: () => {
        if (isTeacher || !isNew) return;
        Analytics.track('faceInput_add_success');
        void reportTask('face_upload');
      },
    },
  );

  const send = async (photo: string) => {
    const isRefused = (await enrolling.run(photo)) === undefined;
    // The photo itself may be what the platform doesn't accept.
    if (isRefused && !isNew) setIsDeleted(!(await isStored(faceId, studentId)));
  };

  const pick = async () => {
    const picked = await pickMedia({ maxSelectedAssets: 1 });
    if (!picked) return;
    const path = picked[0]?.path || picked[0]?.realPath;
    if (!path) return toast.middle('无法获取图片');
    try {
      const picture = await openCropper(path, { width: SIDE, height: SIDE });
      if (picture) void send(picture.uri);
    } catch {
      toast.middle('图片处理失败，请选择其他图片');
      page.close();
    }
  };
  const openCamera = () => {
    const callback = (photo: string) => void send(photo);
    navigation.navigate('FaceInputScreen', { studentId, studentName, callback });
  };

  return (
    <Container>
      <PhotoGuide />
      <BottomBar>
        <Button type="secondary" size="large" title="上传本地照片" onPress={pick} />
        <Button size="large" title="直接拍摄" onPress={openCamera} />
      </BottomBar>
    </Container>
  );
}
