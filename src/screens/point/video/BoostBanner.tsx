import { Animated, StyleSheet } from 'react-native';
import { pointImages } from '#/assets/images/point';
import { useSwing } from '#/components/controls/useSwing';
import { BackgroundPicture, Pressable, Spinner, Text } from '#/kit';
import { reportUMeng } from '#/services/host';
import { px } from '#/theme';
import { useRewardedVideo } from './useRewardedVideo';

type Props = {
  /** How often it was done today, and how often it can still be done. */
  numbUse: number;
  numbBalance: number;
};

/** Starts a video that earns the child more flowers for the week's ranking. */
export function BoostBanner({ numbUse, numbBalance }: Props) {
  const video = useRewardedVideo('video_award_rank');
  const press = () => {
    reportUMeng('babyStar_accelerate');
    void video.watch();
  };
  return (
    <Pressable aria-busy={video.isWaiting} onPress={press} style={styles.banner}>
      <BackgroundPicture source={pointImages.btnBg} />
      <Text variant="p3" color="white" numberOfLines={1} adjustsFontSizeToFit style={styles.text}>
        看视频({numbUse}/{numbBalance + numbUse}) 30s 加速冲刺宝贝之星排行榜
      </Text>
      {video.isWaiting ? <Spinner size={px(24)} color="#fff" /> : <Rocket />}
    </Pressable>
  );
}

function Rocket() {
  const translateY = useSwing(0, -15, flight);
  return <Animated.Image source={pointImages.rocket} style={[styles.rocket, { transform: [{ translateY }] }]} />;
}

const flight = { duration: 1000, delay: 100 };

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: px(6),
    width: px(348),
    height: px(60),
    paddingLeft: px(18),
    paddingRight: px(20),
  },
  text: { flex: 1 },
  rocket: { width: px(36), height: px(36) },
});
