import { View } from 'react-native';
import { ProgressRing, Text } from '#/kit';
import { useObsStore } from '#/store/useObsStore';

/** The progress of a large video: first its compression, then its upload. */
export function UploadProgress() {
  const percent = useObsStore((state) => Math.ceil(state.progress * 100));
  return (
    <View style={{ width: 100, height: 100, alignItems: 'center', justifyContent: 'center', gap: 8 }}>
      <Text variant="p1">上传中</Text>
      <ProgressRing percent={percent}>
        <Text variant="p3">{percent}%</Text>
      </ProgressRing>
    </View>
  );
}
