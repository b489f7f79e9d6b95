import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { pointImages } from '#/assets/images/point';
import { useRequest } from '#/components/requests/useRequest';
import { Card, Pressable, Spinner, Text, toast } from '#/kit';
import { RulesDialog } from '#/screens/point/RulesDialog';
import { Analytics } from '#/services/analytics/Analytics';
import { launch, showLotteryRemindDialog } from '#/services/host';
import { getInvoiceConfig } from '#/services/requests/app';
import { webUrl } from '#/services/serviceAddresses';
import { settings } from '#/settings';
import { px, themeColors } from '#/theme';
import { openOnce } from '#/utils/openOnce';
import { Envelopes } from './Envelopes';
import { type LadderStep, rewardTextOf } from './ladder';
import { useRewardedVideo } from './useRewardedVideo';

const askLottery = openOnce(showLotteryRemindDialog);

/** Up to ten videos a day, each with more flowers than a single task. */
export function VideoAdTask({ steps }: { steps: readonly LadderStep[] }) {
  const amounts = useRequest(getInvoiceConfig, []).data?.reward ?? [];
  const video = useRewardedVideo('video');
  const [hasRules, setHasRules] = useState(false);

  const claimed = steps.filter(({ isGet }) => isGet).length;
  const isOver = claimed === steps.length;
  const isDone = isOver && claimed > 0;
  const rewardText = rewardTextOf(steps, amounts);

  const start = async () => {
    if (video.isWaiting) return toast.middle('请求过于频繁,请稍后。。。');
    if (settings.os !== 'ios') {
      Analytics.track('task_ladderEnvelope');
      // If the host can't show this dialog, the video starts anyway.
      const answer = await askLottery().catch(() => 'cancel');
      if (answer !== 'cancel') return answer && typeof answer === 'string' ? launch(answer) : undefined;
    }
    await video.watch();
  };

  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <View style={styles.texts}>
          <View style={styles.head}>
            <Text variant="h2">看视频得小红花</Text>
            <Text variant="p4" color="gray300">
              （{claimed}/{steps.length}）
            </Text>
            <Pressable
              aria-label="看视频赚小红花规则"
              hitSlop={12}
              onPress={() => setHasRules(true)}
              style={styles.hint}
            >
              <Text variant="p5" color="gray400">
                最高
              </Text>
              <Image source={pointImages.flower} style={styles.flower} />
              {amounts.length > 0 && (
                <Text variant="p5" color="dangerColor">
                  +{amounts.reduce((total, amount) => total + amount, 0)}
                </Text>
              )}
            </Pressable>
          </View>
          {isDone && (
            <Text variant="p4" color="gray400">
              今日奖励已全部领完，明日再来～
            </Text>
          )}
          {rewardText && (
            <Text variant="p4" color="gray400">
              {rewardText.before}
              <Text variant="p4" color="dangerColor">
                {rewardText.amount}
              </Text>
              {rewardText.after}
            </Text>
          )}
        </View>
        <Pressable
          aria-busy={video.isWaiting}
          disabled={isOver}
          hitSlop={px(8)}
          onPress={start}
          style={[styles.button, isOver && styles.over]}
        >
          {video.isWaiting ? (
            <Spinner size={px(16)} color="#fff" />
          ) : (
            <Text variant="p3" color="white">
              {isDone ? '明日再来' : '看视频'}
            </Text>
          )}
        </Pressable>
      </View>
      <Envelopes steps={steps} amounts={amounts} onPress={start} />
      <RulesDialog
        isOpen={hasRules}
        onClose={() => setHasRules(false)}
        title="看视频赚小红花规则"
        picture={pointImages.modalBg3}
        link={webUrl`/content/videoAd`}
        height={px(350)}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: px(10), paddingVertical: px(14), paddingHorizontal: 0 },
  line: { flexDirection: 'row', alignItems: 'center', gap: px(8), paddingHorizontal: px(14) },
  texts: { flex: 1, gap: px(4), minHeight: px(46) }, // room for the reward text, which may come late
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  hint: { flexDirection: 'row', alignItems: 'center', gap: px(2) },
  flower: { width: px(14), height: px(14) },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: px(72),
    height: px(28),
    borderRadius: px(14),
    backgroundColor: themeColors.dangerColor,
  },
  over: { backgroundColor: '#FF67675A' },
});
