import { Image, StyleSheet, View } from 'react-native';
import { pointImages } from '#/assets/images/point';
import { Avatar, Text } from '#/kit';
import { Flowers } from '#/screens/point/Flowers';
import { px } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';

type Props = { rank?: number; name: string; totalScore: number /** A class has none. */; avatar?: string };

/** One row of a ranking. */
export function RankRow({ rank = 0, name, avatar, totalScore }: Props) {
  const medal = [undefined, pointImages.rank1, pointImages.rank2, pointImages.rank3][rank];
  return (
    <View role="listitem" aria-label={name} style={styles.row}>
      <View style={styles.place}>
        {medal && <Image source={medal} aria-label={`第${rank}名`} style={styles.medal} />}
        {rank > 3 && (
          <Text variant="h3" color="gray300">
            {rank}
          </Text>
        )}
      </View>
      {avatar !== undefined && <Avatar uri={imageThumbnail(avatar, 120, 120)} size={px(38)} />}
      <Text variant="p1" numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <Flowers count={totalScore} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px(10), minHeight: px(60) },
  place: { width: px(32), alignItems: 'center' },
  medal: { width: px(28), height: px(28) },
  name: { flex: 1 },
});
