import { Image, StyleSheet, View } from 'react-native';
import { walletImages } from '#/assets/images/wallet';
import { Gradient, Text } from '#/kit';
import type { BankCard } from '#/screens/wallet/requests/bankCards';
import { px, unitWidth } from '#/theme';
import { filterBankColor } from './filterBankColor';

type Props = {
  card: Pick<BankCard, 'bankName' | 'bankNo'>;
  /** For the list: taller, with circles at the edge. */
  isTile?: boolean;
};

/** A bank card in the colours of its bank. Only the last digits of its number are shown. */
export function BankFace({ card: { bankName, bankNo }, isTile = false }: Props) {
  const { color, logo } = filterBankColor(bankName);
  return (
    <View style={[styles.face, { minHeight: (isTile ? 249 : 174) * unitWidth }]}>
      <Gradient colors={color} />
      {isTile && (
        <>
          <Image source={walletImages.roundIcon} style={[styles.round, styles.upper]} />
          <Image source={walletImages.roundIcon} style={[styles.round, styles.lower]} />
        </>
      )}
      <View style={styles.circle}>{logo && <Image source={logo} style={styles.logo} />}</View>
      <View style={styles.texts}>
        <Text variant="h2" color="white" numberOfLines={2}>
          {bankName}
        </Text>
        <Text variant="h2" color="white">
          *****{bankNo.slice(-4)}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  face: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    paddingHorizontal: px(20),
    paddingVertical: px(12),
    borderRadius: 20,
    overflow: 'hidden',
  },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: px(44),
    height: px(44),
    borderRadius: px(22),
    backgroundColor: '#fff',
  },
  logo: { width: px(36), height: px(36) },
  texts: { flex: 1, gap: px(6) },
  round: { position: 'absolute', right: -px(30), width: px(110), height: px(110), opacity: 0.12 },
  upper: { top: -px(40) },
  lower: { bottom: -px(50), right: px(20) },
});
