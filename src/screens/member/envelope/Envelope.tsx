import { Animated, StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path } from 'react-native-svg';
import { Gradient, gradientStops, Pressable, Spinner, Text } from '#/kit';
import { WeekCardFace } from '#/screens/member/centre/giftCard/WeekCardFace';
import type { VipGiftCard } from '#/screens/member/requests/giftCards';
import { useTime } from '#/services/useTime';
import { deviceWidth } from '#/theme';
import { daysLeft, validUntil } from './giftDays';
import type { Opening } from './useOpening';

type Props = {
  card: Pick<VipGiftCard, 'days' | 'endTime' | 'accId'>;
  opening: Opening;
  isBusy: boolean;
  onPress: () => void;
};

const WIDTH = 0.85 * deviceWidth;
const HEIGHT = 0.65 * WIDTH;
const FLAP = 0.5 * HEIGHT;

/** An envelope with a seal. When it opens, its flap turns up and the card rises out of it. */
export function Envelope({ card: { days, endTime, accId }, opening, isBusy, onPress }: Props) {
  const { opened, contentMove, isOpened } = opening;
  const left = useTime((now) => daysLeft(endTime, now));
  const until = useTime((now) => validUntil(days, now) ?? '');
  const interpolate = (value: Animated.Value, ...outputRange: number[]) =>
    value.interpolate({
      inputRange: outputRange.length === 3 ? [0, 0.5, 1] : [0, 1],
      outputRange,
      extrapolate: 'clamp',
    });
  const rotation = opened.interpolate({ inputRange: [0, 0.5, 1], outputRange: ['0deg', '-60deg', '-180deg'] });
  /** Rendered twice, in front of the card and behind it: once the flap stands upright, only the one behind is visible. */
  const flap = (isFront: boolean) => {
    const opacity = opened.interpolate({
      inputRange: [0, 0.5, 0.501, 1],
      outputRange: isFront ? [1, 1, 0, 0] : [0, 0, 1, 1],
    });
    const transform = [{ perspective: 1000 }, { rotateX: rotation }, { scaleX: interpolate(opened, 1, 0.9) }];
    return (
      // The extra view is for iOS: without it, the flap would rotate into the envelope.
      <View collapsable={false}>
        <Animated.View aria-hidden={!isFront} style={[styles.flap, { opacity, transform }]}>
          <Svg width={WIDTH} height={FLAP}>
            <Defs>
              <LinearGradient id="flap" x1="0" y1="0" x2="0" y2="1">
                {gradientStops(['#E5D5BC', '#D4C4AB'])}
              </LinearGradient>
            </Defs>
            <Path d={`M0 0H${WIDTH}L${WIDTH / 2} ${FLAP}Z`} fill="url(#flap)" stroke="#D4C4AB" />
          </Svg>
          {isFront && <Text style={styles.hint}>还有{left}天过期，点击立即领取</Text>}
        </Animated.View>
      </View>
    );
  };
  const cardMotion = {
    opacity: contentMove,
    transform: [
      { translateY: interpolate(contentMove, 0, -0.3 * HEIGHT) },
      { scale: interpolate(contentMove, 0.8, 1) },
    ],
  };
  const sealValue = (from: number, to: number) =>
    opened.interpolate({ inputRange: [0, 0.5], outputRange: [from, to], extrapolate: 'clamp' });
  return (
    <Pressable
      aria-label="开启会员卡"
      disabled={isOpened || isBusy}
      activeOpacity={1}
      onPress={onPress}
      style={styles.place}
    >
      <Animated.View style={[styles.envelope, { transform: [{ translateY: interpolate(opened, 0, 30) }] }]}>
        {flap(false)}
        <View style={styles.body}>
          <Gradient colors={['#F4E9D7', '#E5D5BC']} />
        </View>
        <Animated.View aria-hidden={!isOpened} style={[styles.card, cardMotion]}>
          <WeekCardFace line="💎 优享 · 6大特权">
            <Text variant="p2" style={styles.light}>
              有效截止日期：{until}
            </Text>
            <Text variant="p2" style={[styles.light, styles.id]}>
              ID:{accId}
            </Text>
          </WeekCardFace>
        </Animated.View>
        {isOpened && (
          <View style={styles.pocket}>
            <Gradient colors={['#F4E9D7', '#E5D5BC']} />
          </View>
        )}
        {flap(true)}
        <Animated.View style={[styles.seal, { opacity: sealValue(1, 0), transform: [{ scale: sealValue(1, 0.8) }] }]}>
          <View style={styles.ring}>
            {isBusy ? <Spinner size={20} color="#FFE4E1" /> : <Text style={styles.sealText}>点击开启</Text>}
            <View style={styles.line} />
            <Text style={styles.sealText}>VIP</Text>
          </View>
        </Animated.View>
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // Leaves room for the card that rises out of the envelope.
  place: { width: WIDTH, height: HEIGHT + 0.3 * HEIGHT + 30, paddingTop: 0.3 * HEIGHT },
  envelope: { width: WIDTH, height: HEIGHT },
  body: { ...StyleSheet.absoluteFill, borderRadius: 6, overflow: 'hidden', boxShadow: '0 4px 12px rgba(0,0,0,.16)' },
  flap: { position: 'absolute', top: 0, width: WIDTH, height: FLAP, transformOrigin: 'top' },
  hint: { position: 'absolute', top: 12, width: '100%', fontSize: 12, textAlign: 'center', color: '#7A5607' },
  card: { position: 'absolute', top: 0.08 * HEIGHT, left: 0.05 * WIDTH, width: 0.9 * WIDTH },
  light: { color: '#E8DCC6' },
  id: { textAlign: 'right' },
  pocket: {
    position: 'absolute',
    bottom: 0,
    width: WIDTH,
    height: 0.6 * HEIGHT,
    borderBottomLeftRadius: 6,
    borderBottomRightRadius: 6,
    overflow: 'hidden',
  },
  seal: {
    position: 'absolute',
    top: HEIGHT / 2 - 35,
    left: WIDTH / 2 - 35,
    width: 70,
    height: 70,
    padding: 4,
    borderRadius: 35,
    backgroundColor: '#8B0000',
  },
  ring: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderWidth: 1,
    borderColor: '#FFE4E1',
    borderRadius: 31,
  },
  sealText: { fontSize: 11, lineHeight: 15, color: '#FFE4E1' },
  line: { width: 24, height: 1, backgroundColor: '#FFE4E1' },
});
