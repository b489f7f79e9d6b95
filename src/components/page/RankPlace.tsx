import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Text } from '#/kit';
import { px } from '#/theme';

type Props = {
  /** Counted from 1; 0 is no place yet. */
  place: number;
  /** The pictures of the first three: medals, round badges that contain the number, or none. */
  pictures?: keyof typeof pictureSets;
  style?: StyleProp<ViewStyle>;
};

/** Somebody's place in a ranking: a picture, or the number. */
export function RankPlace({ place, pictures = 'medals', style }: Props) {
  const picture = pictureSets[pictures][place - 1]?.();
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

const pictureSets = {
  medals: [() => commonImages.rankingNo1Icon, () => commonImages.rankingNo2Icon, () => commonImages.rankingNo3Icon],
  badges: [() => commonImages.rankingNo1, () => commonImages.rankingNo2, () => commonImages.rankingNo3],
  none: [],
};

const styles = StyleSheet.create({
  place: { width: px(32), alignItems: 'center' },
  picture: { width: px(28), height: px(28) },
});
