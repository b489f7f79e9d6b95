import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { gold } from '#/components/offers/colors';
import { Pressable, Text } from '#/kit';
import { hairlineWidth, px, themeColors } from '#/theme';
import { payBy } from '#/utils/codeTables';
import { payMethodsFor } from './packages';

type Props = {
  curPayAway: number;
  /** What is paid: anything that renews itself takes Alipay only. */
  curCombo?: { isAutoRenew: number };
  choosePayAway: (payMethod: number) => void;
};

/** How a membership or the video service is paid. */
export function PayItem({ curPayAway, curCombo = { isAutoRenew: 0 }, choosePayAway }: Props) {
  return (
    <View style={styles.item}>
      <Text variant="h2">支付方式</Text>
      <View role="radiogroup" style={styles.methods}>
        {payMethodsFor(curCombo).map((method) => (
          <Pressable
            key={method}
            role="radio"
            aria-checked={method === curPayAway}
            onPress={() => choosePayAway(method)}
            style={[styles.method, method === curPayAway && styles.chosen]}
          >
            <Image
              source={method === payBy.weChat ? commonImages.wechatIcon : commonImages.aliPayIcon}
              style={styles.icon}
            />
            <Text variant="p1">{method === payBy.weChat ? '微信' : '支付宝'}</Text>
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
