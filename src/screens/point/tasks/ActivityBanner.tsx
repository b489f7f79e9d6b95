import { Animated, Easing, StyleSheet, View } from 'react-native';
import { pointImages } from '#/assets/images/point';
import { useSwing } from '#/components/controls/useSwing';
import { BackgroundPicture, Pressable, Text } from '#/kit';
import type { ActivityInfo } from '#/screens/point/requests';
import { Analytics } from '#/services/analytics/Analytics';
import { launch } from '#/services/host';
import { webUrl } from '#/services/serviceAddresses';
import { px } from '#/theme';

/** The current activity. If it has periods, the banner says until when users can join. */
export function ActivityBanner({ periodName, activityStartTime = '' }: ActivityInfo) {
  const open = () => {
    Analytics.track('task_dividepoints_click');
    launch(`app://app/home/commonWeb?url=${webUrl`/activity/flower`}`);
  };
  return (
    <Pressable onPress={open} style={styles.banner}>
      <BackgroundPicture source={periodName ? pointImages.flowerActivityBg2 : pointImages.flowerActivityBg} />
      <Text variant="h1" color="white">
        小红花活动
      </Text>
      <Pulse>
        <BackgroundPicture source={periodName ? pointImages.flowerActivityBtn2 : pointImages.flowerActivityBtn} />
        <Text variant="h3" color="dangerColor" numberOfLines={1} adjustsFontSizeToFit>
          {periodName || '立即参加'}
        </Text>
      </Pulse>
      {periodName && (
        <Text variant="p4" color="white">
          {activityStartTime} 后截止报名
        </Text>
      )}
    </Pressable>
  );
}

function Pulse({ children }: { children: React.ReactNode }) {
  const scale = useSwing(1, 1.1, pulse);
  return (
    <Animated.View style={{ transform: [{ scale }] }}>
      <View style={styles.button}>{children}</View>
    </Animated.View>
  );
}

const pulse = { duration: 800, easing: Easing.inOut(Easing.ease) };

const styles = StyleSheet.create({
  banner: { height: px(150), alignItems: 'center', justifyContent: 'center', gap: px(8) },
  button: { width: px(140), height: px(44), paddingHorizontal: px(12), alignItems: 'center', justifyContent: 'center' },
});
