import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { openCropper } from '#/components/media/upload/ImageCropper';
import type { ScreenProps } from '#/components/navigation/routes';
import { usePage } from '#/components/navigation/usePage';
import { Container } from '#/components/page/Container';
import { Loading } from '#/components/page/Loading';
import { useAction } from '#/components/requests/useAction';
import { useStudentName } from '#/components/school/useName';
import { deleteFile } from '#/device/deleteFile';
import { downloadFile } from '#/device/downloadFile';
import { Text, toast } from '#/kit';
import { faceUpload } from '#/screens/growthArchives/requests/faces';
import { RequestError } from '#/services/requestClient';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import type { Guess } from '#/utils/links';
import { generateString } from '#/utils/text';
import { FaceCamera } from './FaceCamera';
import { storeFace } from './storeFace';

type Params = {
  studentId: Id;
  studentName: string | Guess;
  /** The URL of a picture from which the user crops the face, instead of taking a photo. */
  avatar: string;
  /** Called with the photo. Without it, this screen registers the face itself, to find the child in pictures. */
  callback: (path: string) => void;
};

/** Takes the photo of a face. */
export function FaceInputScreen({ route }: ScreenProps<'FaceStack', Params>) {
  const { studentId = '', avatar, callback } = route.params ?? {};
  const studentName = useStudentName(studentId, route.params?.studentName);
  const [hasPicture, setHasPicture] = useState(Boolean(avatar));
  const page = usePage();

  /** Returns why the photo can't be used, or undefined if it can. */
  const register = async (photo: string) => {
    const stored = await storeFace(photo, 2000).catch((error) => {
      if (error instanceof RequestError) throw error; // the user has already seen the reason
    });
    if (!stored) return '上传失败,请重新拍照上传';
    if (!stored.hasFace) return '人脸不符合规范，请重新拍摄';
    try {
      await faceUpload({ faceUrl: stored.faceUrl, studentId: studentId || null });
      return undefined;
    } catch {
      return '上传失败，请检查图片是否正确';
    }
  };
  const registering = useAction(
    async (photo: string) => {
      toast.loading('上传中...');
      const failure = await register(photo).finally(toast.endLoading);
      if (failure) toast.middle(failure); // replaces a message that a failed request has shown
      return !failure;
    },
    { success: '上传成功', closes: Boolean(studentId), blocksPage: true },
  );

  const onPhoto = (photo: string) => {
    if (!callback) return void registering.run(photo);
    callback(photo);
    page.close();
  };

  const cropPicture = useEffectEvent(async (address: string, isOpen: () => boolean) => {
    const picture = await cropFace(address, isOpen).catch(() => 'failed' as const);
    if (!isOpen()) return;
    if (picture === 'failed') {
      toast.middle('图片下载失败，请直接拍摄');
      return setHasPicture(false);
    }
    if (!picture) return page.close();
    const isRegistered = await registering.run(picture.uri);
    if (!isRegistered || !studentId) setHasPicture(false); // else the page closes
  });
  useEffect(() => {
    let isOpen = true;
    if (avatar) void cropPicture(avatar, () => isOpen);
    return () => {
      isOpen = false;
    };
  }, [avatar]);

  return (
    <Container>
      <View style={styles.head}>
        {Boolean(studentName) && (
          <Text variant="h1" numberOfLines={1} textAlign="center">
            {'请为 '}
            <Text variant="h1" color="accentText">
              {studentName}
            </Text>
            {' 拍摄人脸照片'}
          </Text>
        )}
        <Text variant="p2" color="gray300" textAlign="center">
          请保证人脸在白色线框内
        </Text>
      </View>
      {hasPicture ? <Loading /> : <FaceCamera onPhoto={onPhoto} />}
    </Container>
  );
}

/** Downloads a picture and lets the user crop it. Returns undefined if the user cancels or has left meanwhile. */
async function cropFace(address: string, isOpen: () => boolean) {
  const copy = await downloadFile(address, `${generateString()}.jpg`);
  try {
    return isOpen() ? await openCropper(copy, { width: 400, height: 400 }) : undefined;
  } finally {
    deleteFile(copy);
  }
}

const styles = StyleSheet.create({ head: { gap: px(4), padding: px(16) } });
