import { StyleSheet, View } from 'react-native';
import { openAppSettings } from '#/device/openOutside';
import { Button, Text, toast } from '#/kit';
import { px } from '#/theme';
import type { CameraProblem } from './useCamera';

type Props = {
  problem: CameraProblem;
  /** What the camera is for, such as "拍摄人脸照片". */
  purpose: string;
  /** The title if the camera isn't allowed. */
  refusal?: string;
  onRetry: () => void;
};

/** Shown in place of the camera's picture: says why there is none, and has a button that helps. */
export function CameraNotice({ problem, purpose, refusal, onRetry }: Props) {
  const { title, text, action } = notices(purpose)[problem];
  return (
    <View style={styles.notice}>
      <Text variant="h1" color="white">
        {(problem !== 'missing' && refusal) || title}
      </Text>
      <Text variant="p2" color="gray200" textAlign="center">
        {text}
      </Text>
      <Button title={action} style={styles.button} onPress={problem === 'never_ask_again' ? openSettings : onRetry} />
    </View>
  );
}

const openSettings = () => openAppSettings()?.catch(() => toast.middle('无法打开设置页面'));

const notices = (purpose: string) => ({
  denied: { title: '需要相机权限', text: `用于${purpose}，请继续进行系统权限确认`, action: '继续' },
  never_ask_again: {
    title: '相机权限已关闭',
    text: '该功能无法使用，请在系统设置中修改相机权限',
    action: '前往设置',
  },
  missing: { title: '相机无法使用', text: '没有找到可用的摄像头，或相机正被其他应用占用', action: '重试' },
});

const styles = StyleSheet.create({
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: px(12), padding: px(32) },
  button: { marginTop: px(12), paddingHorizontal: px(32) },
});
