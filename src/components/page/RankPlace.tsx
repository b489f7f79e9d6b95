import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Text } from '#/kit';
import { px } from '#/theme';

type Props = {
  /** Counted from 1; 0 is no place yet. */
  place: number;
  /** Round badges with the number in place of medals. */
  hasBadges?: boolean;
  /** Only the number, also for the first three. */
  isPlain?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Somebody's place in a ranking: the first three have a picture. */
export function RankPlace({ place, hasBadges = false, isPlain = false, style }: Props) {
  const picture = isPlain ? undefined : (hasBadges ? badges : medals)[place - 1]?.();
  return (
    <View style={[styles.place, style]}>
      {picture ? (
        <Image source={picture} aria-label={`第${place}名`} resizeMode="contain" style={styles.picture} />
      ) : (
        place > 0 && (
          <Text variant="h3" color="gray300">
            {place}
          </Text>
        )
      )}
    </View>
  );
}

const medals = [
  () => commonImages.rankingNo1Icon,
  () => commonImages.rankingNo2Icon,
  () => commonImages.rankingNo3Icon,
];
const badges = [() => commonImages.rankingNo1, () => commonImages.rankingNo2, () => commonImages.rankingNo3];

const styles = StyleSheet.create({
  place: { width: px(32), alignItems: 'center' },
  picture: { width: px(28), height: px(28) },
});
