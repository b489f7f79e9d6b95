import { StyleSheet } from 'react-native';
import { confirm, Pressable, Spinner, Text } from '#/kit';
import { reportUMeng } from '#/services/host';
import { px } from '#/theme';
import { useRewardedVideo } from './useRewardedVideo';

/** Makes up for a missed sign-in: the user watches a video. */
export function MakeUpChip({ signNumb }: { signNumb: number }) {
  const video = useRewardedVideo('sign_up', signNumb);
  const press = () => {
    if (video.isWaiting) return;
    reportUMeng('task_replenishment');
    void video.watch(() => confirm({ title: '提示', content: '观看30秒广告视频完成补签', confirmText: '去观看' }));
  };
  return (
    <Pressable aria-busy={video.isWaiting} hitSlop={{ top: 30, bottom: 30 }} onPress={press} style={styles.chip}>
      {video.isWaiting ? <Spinner size={px(12)} /> : <Text variant="p5">补签</Text>}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'stretch',
    height: px(20),
    borderRadius: px(10),
    backgroundColor: '#FFED9E',
  },
});
