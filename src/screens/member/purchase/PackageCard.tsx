import { StyleSheet, View } from 'react-native';
import { OfferCard, OfferPrice } from '#/components/offers/OfferCard';
import { Text } from '#/kit';
import { px } from '#/theme';
import { labelsOf, membershipPrice, type OfferedPackage } from './packages';

type Props = {
  offered: OfferedPackage;
  isChosen: boolean;
  /** Its gifts are shown below the cards. */
  hasGifts: boolean;
  onPress: () => void;
};

/** A card to choose a membership package. */
export function PackageCard({ offered, isChosen, hasGifts, onPress }: Props) {
  const labels = labelsOf(offered);
  return (
    <OfferCard isChosen={isChosen} badge={labels?.badge} hasPointer={hasGifts} onPress={onPress} style={styles.card}>
      <Text variant="h3" numberOfLines={2} style={styles.name}>
        {offered.name}
      </Text>
      <OfferPrice price={membershipPrice(offered)} fullPrice={offered.price} isChosen={isChosen} />
      <View style={[styles.ribbon, labels && styles.filled]}>
        {labels && (
          <Text variant="p3" numberOfLines={1} adjustsFontSizeToFit style={styles.ribbonText}>
            {labels.ribbon}
          </Text>
        )}
      </View>
    </OfferCard>
  );
}

const styles = StyleSheet.create({
  card: { width: px(108) },
  name: { paddingHorizontal: px(4), textAlign: 'center' },
  ribbon: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    height: px(22),
    marginTop: 'auto',
    borderBottomLeftRadius: px(8),
    borderBottomRightRadius: px(8),
  },
  filled: { backgroundColor: '#F6E3BC' },
  ribbonText: { color: '#6B4410' },
});
