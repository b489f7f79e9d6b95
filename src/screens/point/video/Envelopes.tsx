import { Image, StyleSheet, View } from 'react-native';
import { pointImages } from '#/assets/images/point';
import { Pressable, ScrollView, Text } from '#/kit';
import { px, themeColors } from '#/theme';
import { isLargeStep, type LadderStep } from './ladder';

type Props = { steps: readonly LadderStep[]; amounts: readonly number[]; onPress: () => void };

/** The steps of the ladder in a row: one envelope for all earned steps together, and one for each remaining step. */
export function Envelopes({ steps, amounts, onPress }: Props) {
  const claimed = steps.filter(({ isGet }) => isGet).length;
  const isDone = claimed > 0 && claimed === steps.length;
  return (
    <View>
      <View style={styles.track} />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {claimed > 0 && <Envelope isLarge label="已领" foot={`${claimed}次`} />}
        {isDone && steps.map(({ number }) => <Tomorrow key={number} isFirst={number === 1} />)}
        {steps.map((step) => {
          const { number, isGet, current } = step;
          if (isGet) return null;
          const isNext = current && number > 1;
          const isLarge = isLargeStep(step);
          const amount = amounts[number - 1];
          return (
            <Envelope
              key={number}
              isLarge={isLarge}
              amount={(isNext || isLarge) && amount !== undefined ? `+${amount}` : undefined}
              foot={isNext ? '本次可领' : isLarge ? (number === 1 ? '首次' : `${number}次`) : undefined}
              isNext={isNext}
              onPress={onPress}
            />
          );
        })}
      </ScrollView>
    </View>
  );
}

const Tomorrow = ({ isFirst }: { isFirst: boolean }) => (
  <Envelope amount={isFirst ? '+???' : undefined} foot={isFirst ? '明日再来' : undefined} isNext={isFirst} />
);

type EnvelopeProps = {
  isLarge?: boolean;
  /** Shown on the envelope. */
  amount?: string;
  /** Shown on the envelope as a tag. */
  label?: string;
  /** Shown below the envelope. */
  foot?: string;
  /** The next one to be earned, today or tomorrow: shows `foot` in a red bubble. */
  isNext?: boolean;
  onPress?: () => void;
};

function Envelope({ isLarge = false, amount, label, foot, isNext = false, onPress }: EnvelopeProps) {
  const size = isLarge ? { width: px(52), height: px(60) } : { width: px(44), height: px(50) };
  return (
    <Pressable
      aria-label={['红包', label, amount, foot].filter(Boolean).join(' ')}
      disabled={!onPress}
      onPress={onPress}
      style={styles.step}
    >
      <View style={[styles.envelope, size]}>
        <Image source={pointImages.redEnvelopes} resizeMode="contain" style={[StyleSheet.absoluteFill, size]} />
        {amount && (
          <Text variant="p4" color="white" style={styles.amount}>
            {amount}
          </Text>
        )}
        {label && (
          <Text variant="p5" style={styles.label}>
            {label}
          </Text>
        )}
      </View>
      <View style={[styles.foot, isNext && styles.pointer]}>
        {isNext && <View style={styles.tip} />}
        <Text variant="p5" color={isNext ? 'white' : 'gray300'}>
          {foot}
        </Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  track: { position: 'absolute', top: px(30), left: 0, right: 0, height: 5, backgroundColor: '#FEE8E3' },
  strip: { gap: px(10), paddingHorizontal: px(14) },
  step: { alignItems: 'center', gap: px(6) },
  envelope: { marginVertical: 'auto', alignItems: 'center', justifyContent: 'center' },
  amount: { marginTop: px(30) },
  label: {
    marginTop: px(30),
    paddingHorizontal: px(6),
    borderRadius: px(7),
    overflow: 'hidden',
    backgroundColor: '#FFF3D6',
  },
  foot: { height: px(18), justifyContent: 'center', paddingHorizontal: px(4), borderRadius: px(4) },
  pointer: { backgroundColor: themeColors.dangerColor },
  tip: {
    position: 'absolute',
    top: -px(3),
    alignSelf: 'center',
    width: px(8),
    height: px(8),
    transform: [{ rotate: '45deg' }],
    backgroundColor: themeColors.dangerColor,
  },
});
