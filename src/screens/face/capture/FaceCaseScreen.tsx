import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { faceImages } from '#/assets/images/face';
import { openCropper } from '#/components/media/upload/ImageCropper';
import { pickMedia } from '#/components/media/upload/pickMedia';
import type { ScreenProps } from '#/components/navigation/routes';
import { usePage } from '#/components/navigation/usePage';
import { useTitle } from '#/components/navigation/useTitle';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { useAction } from '#/components/requests/useAction';
import { Button, Icon, Text, toast } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';
import { reportTask } from '#/services/reportTask';
import { faceUpload, updateFaceUpload } from '#/services/requests/faces';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { isTeacher } from '#/utils/build';
import { storeFace } from './storeFace';

const SIDE = 800;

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

/** Shows what a photo has to be like, takes one, and gives the face on it to the school's terminals. */
export function FaceCaseScreen({ route, navigation }: ScreenProps<'FaceStack', Params>) {
  const { studentId, studentName, relation, isStudentSelf, resetFace, faceId } = route.params ?? {};
  const isNew = !(resetFace && faceId);
  const page = usePage();
  useTitle(studentName);

  const enrol = async (photo: string) => {
    const stored = await storeFace(photo, SIDE).catch(() => undefined);
    if (!stored) {
      toast.middle('上传失败,请重新拍照上传');
      return false;
    }
    const { faceUrl, hasFace } = stored;
    if (!hasFace) {
      if (!isTeacher) Analytics.track('faceInput_add_fail');
      toast.middle('人脸不符合规范，请重新选择');
      return false;
    }
    if (isNew) await faceUpload({ faceUrl, studentId, relation, isStudentSelf });
    else await updateFaceUpload({ faceId, faceUrl, relation });
    return true;
  };
  const enrolling = useAction(
    (photo: string) => {
      toast.loading('处理中...');
      return enrol(photo).finally(toast.hide);
    },
    {
      success: '已完成',
      closes: true,
      next: () => {
        if (isTeacher || !isNew) return;
        Analytics.track('faceInput_add_success');
        reportTask('face_upload');
      },
    },
  );

  const pick = async () => {
    const picked = await pickMedia({ maxSelectedAssets: 1 });
    if (!picked) return;
    const path = picked[0]?.path || picked[0]?.realPath;
    if (!path) return toast.middle('无法获取图片');
    const picture = await openCropper(path, { width: SIDE, height: SIDE }).catch(() => undefined);
    if (picture) return void enrolling.run(picture.uri);
    toast.middle('图片处理失败，请选择其他图片');
    page.close();
  };
  const photograph = () => {
    const callback = (photo: string) => void enrolling.run(photo);
    navigation.navigate('FaceInputScreen', { studentId, studentName, callback });
  };

  return (
    <Container>
      <ScrollView contentContainerStyle={styles.page}>
        <Text variant="p2" color="gray400" textAlign="center">
          请保持正脸在取景框屏幕正确提示下完成识别
        </Text>
        <Image source={faceImages.caseIcon} style={styles.example} />
        <View style={styles.label}>
          <Icon name="check-circle-fill" size={px(18)} color={themeColors.successColor} />
          <Text variant="p1">正确示范</Text>
        </View>
        <Text variant="h2" style={styles.heading}>
          人脸录入拍摄注意事项
        </Text>
        <View style={styles.failures}>
          {failures().map(({ name, picture }) => (
            <View key={name} style={styles.failure}>
              <Image source={picture} style={styles.failed} />
              <View style={styles.label}>
                <Icon name="x-circle-fill" size={px(14)} color={themeColors.dangerColor} />
                <Text variant="p4">{name}</Text>
              </View>
            </View>
          ))}
        </View>
      </ScrollView>
      <BottomBar>
        <Button type="secondary" size="large" title="上传本地照片" onPress={pick} />
        <Button size="large" title="直接拍摄" onPress={photograph} />
      </BottomBar>
    </Container>
  );
}

const failures = () => [
  { name: '画面模糊', picture: faceImages.failCase1Icon },
  { name: '五官遮挡', picture: faceImages.failCase2Icon },
  { name: '光线不足', picture: faceImages.failCase3Icon },
  { name: '拍摄不全', picture: faceImages.failCase4Icon },
];

const styles = StyleSheet.create({
  page: { padding: px(20), alignItems: 'center' },
  example: { width: px(160), height: px(160), marginTop: px(24), marginBottom: px(12), borderRadius: px(80) },
  label: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: px(4) },
  heading: { marginTop: px(32), marginBottom: px(16) },
  failures: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'space-between' },
  failure: { gap: px(8) },
  failed: { width: px(76), height: px(76), borderRadius: px(8) },
});
