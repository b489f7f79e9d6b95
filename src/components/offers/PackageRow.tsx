import { StyleSheet, View } from 'react-native';
import { ScrollView, Text } from '#/kit';
import type { ParentVideoPackage } from '#/services/requests/videoService';
import { px } from '#/theme';
import { OfferCard, OfferPrice } from './OfferCard';
import { videoPrice } from './videoSale';

type Props = {
  packages: ParentVideoPackage[];
  current?: ParentVideoPackage;
  onChoose: (one: ParentVideoPackage) => void;
  badgeOf?: (one: ParentVideoPackage) => string | undefined;
  /** Points from the chosen package to the text below, which is about that package. */
  hasPointer?: boolean;
};

const badgeOfYear = ({ duration }: ParentVideoPackage) => (duration === 12 ? '超值优惠' : undefined);

export function PackageRow({ packages, current, onChoose, badgeOf = badgeOfYear, hasPointer }: Props) {
  if (packages.length === 0) {
    return (
      <Text variant="p1" color="gray300" textAlign="center" style={styles.empty}>
        暂无套餐
      </Text>
    );
  }
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      role="radiogroup"
      style={styles.row}
      contentContainerStyle={[styles.packages, hasPointer && styles.overPointer]}
    >
      {packages.map((one) => (
        <OfferCard
          key={one.id}
          isChosen={one === current}
          badge={badgeOf(one)}
          hasPointer={hasPointer && one === current}
          onPress={() => onChoose(one)}
          style={styles.card}
        >
          <Name name={one.name} />
          <OfferPrice price={videoPrice(one)} fullPrice={one.price} isChosen={one === current} />
        </OfferCard>
      ))}
    </ScrollView>
  );
}

/** Shows the two parts of a joint package's name below each other. */
function Name({ name }: { name: string }) {
  const [first, ...rest] = name.split('+');
  if (rest.length === 0) return <Text variant="h2">{name}</Text>;
  return (
    <View style={styles.parts}>
      <Text variant="h3">{first}</Text>
      <Text variant="p2">+</Text>
      <Text variant="h3">{rest.join('+')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { paddingVertical: px(20) },
  row: { marginHorizontal: -px(16) }, // reaches the edges of the screen
  packages: { gap: px(10), paddingTop: px(10), paddingHorizontal: px(16) },
  card: { justifyContent: 'space-between', minWidth: px(120), paddingHorizontal: px(12), paddingBottom: px(10) },
  parts: { alignItems: 'center' },
  overPointer: { paddingBottom: px(8) },
});
