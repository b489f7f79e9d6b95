import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { PayItem } from '#/components/payMethod/PayItem';
import { useTransferProof } from '#/components/payMethod/useTransferProof';
import { useWalletCheck } from '#/components/payMethod/useWalletCheck';
import { Button, confirm, ListRow, Pressable, ScrollView, Text, toast } from '#/kit';
import type { SchoolPackage } from '#/screens/tavrelBaby/requests/schoolPackage';
import { hasPermission } from '#/services/host';
import { today } from '#/services/useToday';
import { hairlineWidth, px, themeColors } from '#/theme';
import { payBy } from '#/utils/codeTables';
import { calculatePrice } from '#/utils/money';
import { Combos } from './Combos';
import { PackageAgreement } from './PackageAgreement';
import { type Offers, yearlyPrice } from './packages';
import type { Ordering, PackageSale } from './useOrdering';

type Props = {
  offers: Offers;
  chosen: SchoolPackage;
  onChoose: (chosen: SchoolPackage) => void;
  /** Undefined until the platform has sent them. */
  years?: number;
  /** Lets the user choose the years. */
  onYears?: () => void;
  purchase: PackageSale;
  isUpgrade?: boolean;
  ordering: Ordering;
};

/** The form to choose a package and to pay for it. */
export function OrderForm({ offers, chosen, onChoose, years, onYears, purchase, isUpgrade, ordering }: Props) {
  const navigation = useNavigation<Navigation<'TavrelStack'>>();
  const { price } = purchase;
  const { isFree } = ordering;
  const [hasWallet] = useState(() => hasPermission('wallet'));
  const isWalletOnly = isFree && hasWallet;
  const [chosenMethod, setChosenMethod] = useState(payBy.weChat);
  const payMethod = isWalletOnly ? payBy.wallet : chosenMethod;
  const hasBalanceFor = useWalletCheck(payMethod === payBy.wallet && !isWalletOnly);
  const proof = useTransferProof({ missing: '请上传转账凭据!', unsaved: '转账凭据尚未提交' });
  const [isAgreed, setIsAgreed] = useState(true);

  const pay = async () => {
    if (!price) return;
    if (!isAgreed) return toast.middle('请先同意底部岚汐包年服务协议!');
    if (payMethod === payBy.transfer && !proof.isComplete()) return;
    if (price.day !== today()) return toast.middle('操作已经超时,请重新选择!');
    if (isWalletOnly) {
      const [yearly, total] = [yearlyPrice(chosen), price.amount].map((amount) => calculatePrice(amount, 1));
      const content = `你当前套餐为${chosen.passageNum}路 ${yearly}元,合计${total}元,免费接入包年服务费将从钱包余额中抵扣?`;
      if (!(await confirm({ title: '提示', content, confirmText: '继续支付' }))) return;
    }
    if (!hasBalanceFor(price.amount)) return;
    ordering.pay(purchase, payMethod, proof.addresses);
  };

  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.line}>
          <Text role="heading" variant="h2">
            {isUpgrade ? '升级套餐' : '选择套餐'}
          </Text>
          <Text variant="p3" color="gray300">
            当前套餐允许接入{chosen.passageNum}路摄像头
          </Text>
        </View>
        <Combos packages={offers} chosen={chosen} onChoose={onChoose} />
        <View style={styles.wide}>
          <ListRow
            title={isUpgrade ? '现有套餐年限' : '选择年限'}
            value={years === undefined ? '' : `${years}年`}
            onPress={onYears}
          />
        </View>
        <View style={styles.line}>
          <Text variant="p1" style={styles.total}>
            合计： ¥<Text style={styles.amount}>{price ? calculatePrice(price.amount, 1) : '--'}</Text>
            {isWalletOnly && '（从钱包抵扣）'}
          </Text>
          <Pressable
            role="link"
            hitSlop={12}
            onPress={() => navigation.navigate('SignContract', { type: 1, contractType: 1, isFree })}
          >
            <Text variant="p2" color="accentText">
              预览合同
            </Text>
          </Pressable>
        </View>
        <View style={styles.divider} />
        <PayItem
          curPayAway={payMethod}
          choosePayAway={setChosenMethod}
          offered={isWalletOnly ? [payBy.wallet] : undefined}
          isSchoolOrder
          {...proof.fields}
        />
      </ScrollView>
      <BottomBar>
        <View>
          <Button title="确认支付" disabled={!price || ordering.isBusy} onPress={() => void pay()} />
          <PackageAgreement isAgreed={isAgreed} onToggle={() => setIsAgreed(!isAgreed)} />
        </View>
      </BottomBar>
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: px(16), padding: px(16) },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: px(8) },
  wide: { marginHorizontal: -px(16) }, // the row has its own padding
  total: { flex: 1 },
  amount: { fontSize: 22, lineHeight: 30, fontWeight: 'bold', color: themeColors.accentText },
  divider: { height: hairlineWidth, marginRight: -px(16), backgroundColor: themeColors.gray100 },
});
