import { Image, StyleSheet, View } from 'react-native';
import { pointImages } from '#/assets/images/point';
import { Avatar, BackgroundPicture, Text } from '#/kit';
import type { PersonRankRow } from '#/screens/point/requests';
import { px } from '#/theme';

/** The first three: the winner in the middle, and a little higher. */
export const Podium = ({ leaders: [first, second, third] }: { leaders: readonly PersonRankRow[] }) => (
  <View style={styles.podium}>
    <Place leader={second} frame={pointImages.no2} ground={pointImages.no2bg} />
    <Place leader={first} frame={pointImages.no1} ground={pointImages.no1bg} isFirst />
    <Place leader={third} frame={pointImages.no3} ground={pointImages.no3bg} />
  </View>
);

type Props = { leader?: PersonRankRow; frame: number | object; ground: number | object; isFirst?: boolean };

function Place({ leader, frame, ground, isFirst = false }: Props) {
  const size = px(isFirst ? 64 : 56);
  return (
    <View style={styles.place}>
      {leader && (
        <>
          <View style={{ width: size * 1.25, height: size * 1.44, alignItems: 'center' }}>
            <View style={{ marginTop: size * 0.19 }}>
              <Avatar uri={leader.avatar} size={size} />
            </View>
            <Image source={frame} style={styles.over} />
          </View>
          <View style={[styles.pedestal, { minHeight: px(isFirst ? 104 : 84) }]}>
            <BackgroundPicture source={ground} resizeMode="stretch" />
            <Text variant="p3" color="white" numberOfLines={1}>
              {leader.name}
            </Text>
            <Text variant="h2" color="white">
              {leader.totalScore}
            </Text>
          </View>
        </>
      )}
    </View>
  );
}

/** The height of the podium's part that the card below covers. */
export const COVERED_HEIGHT = px(24);

const styles = StyleSheet.create({
  podium: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    minHeight: px(200), // keeps its height while the people load
    paddingHorizontal: px(24),
  },
  place: { flex: 1, alignItems: 'center' },
  over: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  pedestal: {
    alignSelf: 'stretch',
    alignItems: 'center',
    paddingTop: px(16),
    paddingBottom: COVERED_HEIGHT,
    paddingHorizontal: px(8),
  },
});
