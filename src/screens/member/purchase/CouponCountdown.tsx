import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { red } from '#/components/offers/colors';
import { Text } from '#/kit';
import { useTime } from '#/services/useTime';
import { px } from '#/theme';
import { subtractPrices } from '#/utils/money';
import { timeLeft } from './packages';

/** A countdown to the end of a discount. Renders nothing if there is no end, or if it is over. */
export function CouponCountdown({ amount, end }: { amount: number; end: number }) {
  const left = useTime((now) => timeLeft(end, now));
  if (!left) return null;
  return (
    <View role="timer" style={styles.line}>
      <Text variant="p2">
        距离<Text style={styles.amount}>{subtractPrices(amount, 0)}</Text>元立减金失效仅剩{' '}
      </Text>
      <View style={styles.left}>
        {left.split(':').map((part, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: hours, minutes and seconds keep their places
          <Fragment key={place}>
            {place > 0 && <Text variant="p2">:</Text>}
            <Text variant="p2" style={styles.box}>
              {part}
            </Text>
          </Fragment>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  amount: { color: red },
  left: { flexDirection: 'row', alignItems: 'center' },
  box: {
    marginHorizontal: px(3),
    paddingHorizontal: px(4),
    borderRadius: px(4),
    overflow: 'hidden',
    color: '#fff',
    backgroundColor: red,
    fontVariant: ['tabular-nums'],
  },
});
