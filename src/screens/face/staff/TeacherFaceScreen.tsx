import { StyleSheet, View } from 'react-native';
import { ImagePreview } from '#/components/media/ImagePreview';
import { push } from '#/components/navigation/navigate';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Avatar, alert, Button, Icon, Pressable, ScrollView, Text } from '#/kit';
import { AgreementBar, useAgreement } from '#/screens/face/AgreementBar';
import { type FaceSlot, getFaceDetail } from '#/screens/face/requests';
import { px, themeColors } from '#/theme';
import { brandName } from '#/utils/build';

/** The face of the signed-in member of staff, with its registration state on the school's terminal. */
export function TeacherFaceScreen() {
  const request = useRequest(getFaceDetail, [{}]);
  const { runIfAgreed, ...agreement } = useAgreement();

  return (
    <Container>
      <Loaded request={request}>
        {({ faceList: [own] }) => (
          <>
            <ScrollView contentContainerStyle={styles.page}>
              <Text variant="p1" textAlign="center">{`幼儿园已接入${brandName}智能人脸识别终端`}</Text>
              <OwnFace face={own} />
              <Button
                size="large"
                title="重新上传"
                style={styles.button}
                onPress={() => runIfAgreed(() => retake(own))}
              />
            </ScrollView>
            <AgreementBar {...agreement} />
          </>
        )}
      </Loaded>
    </Container>
  );
}

/** Opens the screen that replaces the face, or adds the first one. */
function retake(own?: FaceSlot) {
  const params = own?.id
    ? { resetFace: true, faceId: own.id, relation: own.name, isStudentSelf: own.isStudentSelf }
    : undefined;
  push('FaceStack', { screen: 'FaceCaseScreen', params });
}

function OwnFace({ face: { faceUrl, status } = noFace }: { face?: Pick<FaceSlot, 'faceUrl' | 'status'> }) {
  const { text, color, icon } = states[status] ?? unknownState;
  return (
    <View style={styles.face}>
      <Pressable
        aria-label="查看人脸照片"
        disabled={!faceUrl}
        onPress={() => ImagePreview.show({ images: [{ url: faceUrl }] })}
      >
        <Avatar uri={faceUrl} size={px(200)} />
      </Pressable>
      <View style={styles.state}>
        {icon && <Icon name={icon} size={px(20)} color={color} />}
        <Text variant="h2" style={{ color }}>
          {text}
        </Text>
        {status === 0 && (
          <Pressable aria-label="为什么一直显示人脸注册中" hitSlop={12} onPress={explain}>
            <Icon name="question" size={px(20)} color={themeColors.gray300} />
          </Pressable>
        )}
      </View>
      {status === 0 && (
        <Text variant="p2" color="gray300" textAlign="center">
          请等待终端检测人脸图像结果 符合要求即可正常使用
        </Text>
      )}
    </View>
  );
}

const noFace = { faceUrl: '', status: -1 };
const failure = { color: '#EC5959', icon: 'warning-circle' } as const;
const unknownState = { ...failure, text: '-' };
const states: Record<number, { text: string; color: string; icon?: 'check-circle-fill' | 'warning-circle' }> = {
  0: { text: '人脸注册中', color: themeColors.gray500 },
  1: { text: '人脸注册成功', color: themeColors.accentText, icon: 'check-circle-fill' },
  2: { ...failure, text: '人脸注册失败' },
};

const explain = () =>
  alert({
    title: '为什么一直显示人脸注册中？',
    content: '同时上传人像的人太多，或者园所终端网络连接不畅',
    actions: [{ text: '知道了' }],
  });

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: px(32), padding: px(24) },
  face: { alignItems: 'center', gap: px(12) },
  state: { flexDirection: 'row', alignItems: 'center', gap: px(6), marginTop: px(8) },
  button: { alignSelf: 'stretch' },
});
