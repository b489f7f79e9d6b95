import { StyleSheet, View } from 'react-native';
import { RankPlace } from '#/components/page/RankPlace';
import { Avatar, Text } from '#/kit';
import { Flowers } from '#/screens/point/Flowers';
import { px } from '#/theme';

type Props = {
  rank?: number;
  name: string;
  totalScore: number;
  /** Missing for a class. */
  avatar?: string;
  /** The podium has the medals already. */
  isBelowPodium?: boolean;
};

/** One row of a ranking. */
export function RankRow({ rank = 0, name, avatar, totalScore, isBelowPodium }: Props) {
  return (
    <View role="listitem" aria-label={name} style={styles.row}>
      <RankPlace place={rank} pictures={isBelowPodium ? 'none' : 'medals'} />
      {avatar !== undefined && <Avatar uri={avatar} size={px(38)} />}
      <Text variant="p1" numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <Flowers count={totalScore} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px(10), minHeight: px(60) },
  name: { flex: 1 },
});
