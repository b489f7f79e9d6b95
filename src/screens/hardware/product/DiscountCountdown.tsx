import { Fragment } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { hardwareImages } from '#/assets/images/hardware';
import { Gradient, Text } from '#/kit';
import { useTime } from '#/services/useTime';
import { px } from '#/theme';
import { timeLeft } from './timeLeft';

/** A countdown over the bottom of the pictures, until `deadline` (Unix seconds). */
export function DiscountCountdown({ deadline }: { deadline?: number | null }) {
  const seconds = useTime((now) => Math.floor((deadline ?? 0) - now / 1000));
  if (seconds <= 0) return null;
  return (
    <View role="timer" style={styles.band}>
      <Gradient colors={['#FFCCCE', '#FFFFFF']} />
      <Image source={hardwareImages.alarmClockIcon} style={styles.icon} />
      <Text variant="p2">
        优惠倒计时：
        {timeLeft(seconds).map(([count, unit]) => (
          <Fragment key={unit}>
            <Text color="dangerColor" fontWeight="bold">
              {count}
            </Text>
            {unit}
          </Fragment>
        ))}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    right: 0,
    bottom: 20,
    left: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(8),
    height: 47,
    paddingHorizontal: px(16),
  },
  icon: { width: px(22), height: px(22) },
});
