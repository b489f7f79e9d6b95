import { StyleSheet, View } from 'react-native';
import { push } from '#/components/navigation/navigate';
import { useRequest } from '#/components/requests/useRequest';
import { Button, Empty, Text } from '#/kit';
import { getFaceDetail } from '#/screens/face/requests';
import { userStore } from '#/store/userStore';
import { px } from '#/theme';

/** Shown in an empty album. If the child has no face photo, the child can't be found in pictures, so it offers to add one. */
export function NoMoments() {
  const { studentId, studentName: name } = userStore();
  const { data, isLoading } = useRequest(getFaceDetail, [{ studentId }]);
  const hasFace = data?.faceList.some(({ isStudentSelf, faceUrl }) => isStudentSelf && faceUrl);
  const isLoaded = data !== undefined || !isLoading;

  const text = (
    <View style={styles.text}>
      <Text variant="h2">还没有珍贵瞬间</Text>
      {isLoaded && !hasFace && (
        <>
          <Text variant="p2" color="gray300" textAlign="center">
            上传宝贝的人脸照片，这样老师拍摄的精彩瞬间就会自动归集在这里啦～
          </Text>
          <Button
            title="去录宝贝人脸"
            onPress={() => push('FaceStack', { screen: 'ParentFaceScreen', params: { name } })}
          />
        </>
      )}
    </View>
  );
  return <Empty emptyText={text} />;
}

const styles = StyleSheet.create({
  text: { alignItems: 'center', gap: px(16), marginTop: px(8), paddingHorizontal: px(40) },
});
