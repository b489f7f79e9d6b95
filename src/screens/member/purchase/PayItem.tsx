import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { gold } from '#/components/offers/colors';
import { Pressable, Text } from '#/kit';
import { hairlineWidth, px, themeColors } from '#/theme';
import { payBy } from '#/utils/codeTables';
import { offeredMethods } from './packages';

type Props = {
  curPayAway: number;
  /** The package to pay for: if it renews automatically, only Alipay can be used. */
  curCombo?: { isAutoRenew: number };
  choosePayAway: (payMethod: number) => void;
};

const methods = [
  { payMethod: payBy.alipay, title: '支付宝', icon: () => commonImages.aliPayIcon },
  { payMethod: payBy.weChat, title: '微信', icon: () => commonImages.wechatIcon },
];

/**
 * Chooses how to pay for a membership or the live video. Everything else that is sold uses the `PayItem` of
 * `components/payMethod`.
 */
export function PayItem({ curPayAway, curCombo = { isAutoRenew: 0 }, choosePayAway }: Props) {
  const offered = offeredMethods(curCombo);
  return (
    <View style={styles.item}>
      <Text variant="h2">支付方式</Text>
      <View role="radiogroup" style={styles.methods}>
        {methods
          .filter(({ payMethod }) => offered.includes(payMethod))
          .map(({ payMethod, title, icon }) => (
            <Pressable
              key={payMethod}
              role="radio"
              aria-checked={payMethod === curPayAway}
              onPress={() => choosePayAway(payMethod)}
              style={[styles.method, payMethod === curPayAway && styles.chosen]}
            >
              <Image source={icon()} style={styles.icon} />
              <Text variant="p1">{title}</Text>
            </Pressable>
          ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { gap: px(12), paddingTop: px(16), borderTopWidth: hairlineWidth, borderColor: themeColors.gray100 },
  methods: { flexDirection: 'row', gap: px(12) },
  method: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px(8),
    height: px(48),
    borderWidth: 1.5,
    borderColor: themeColors.gray100,
    borderRadius: px(8),
  },
  chosen: { borderColor: gold.edge, backgroundColor: gold.ground },
  icon: { width: px(22), height: px(22) },
});
