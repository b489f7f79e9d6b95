import { useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { AgreementRow } from '#/components/offers/AgreementRow';
import { membershipWarning } from '#/components/offers/familyWarnings';
import { GoldButton } from '#/components/offers/GoldButton';
import { PAYMENT_SHEET } from '#/components/offers/memberPages';
import { OpenAlert } from '#/components/offers/OpenAlert';
import { reportPurchase } from '#/components/offers/reportPurchase';
import { useFirstValue } from '#/components/offers/useFirstValue';
import { useParentPayment } from '#/components/payment/useParentPayment';
import { sheets } from '#/kit';
import { createOrder } from '#/screens/member/requests/packages';
import { Analytics } from '#/services/analytics/Analytics';
import type { VipMemberInfo } from '#/services/requests/member';
import { userStore } from '#/store/userStore';
import { px } from '#/theme';
import { CouponCountdown } from './CouponCountdown';
import { OpenAlertTip } from './OpenAlertTip';
import { buttonTitles, membershipPrice } from './packages';
import type { PackageChoice } from './usePackageChoice';
import { useShake } from './useShake';

type Props = {
  choice: PackageChoice;
  /** Where the purchase began; "5" is the membership's own pages. */
  source?: string;
  /** The user's membership, as the page shows it. */
  member?: Pick<VipMemberInfo, 'serviceEndDate'>;
  onPaySuccess: () => void;
  onPayFail?: () => void;
};

/** Sells the chosen package, after the user has accepted the agreement and has been told what it doesn't include. */
export function PayButton({ choice, source, member, onPaySuccess, onPayFail }: Props) {
  const { current, page } = choice;
  /** The choice when the button was pressed: while the user answers the dialogs, a coupon may expire or a package disappear. */
  const choiceOnPress = useRef(choice);
  const utm_source = source || '5';
  const buyer = userStore();
  const { isVip } = buyer;
  const lastDay = useFirstValue(member?.serviceEndDate);
  const [isAgreed, setIsAgreed] = useState(false);
  const [question, setQuestion] = useState<'agreement' | 'contents'>();
  const shake = useShake();

  const { pay } = useParentPayment({
    onPaid(order) {
      const { payMethod, current: bought } = choiceOnPress.current;
      Analytics.track('vip_payOK_view', { payMethod, vip_package_type: bought?.name, openvip_pagename: page });
      reportPurchase(order, { hasVideo: false, hasMembership: true });
      onPaySuccess();
    },
    onUnpaid: onPayFail,
  });
  const buy = async () => {
    setQuestion(undefined);
    const { payMethod, current: chosen } = choiceOnPress.current;
    if (!chosen) return;
    const { packageId } = chosen;
    const getWarning = membershipWarning(buyer, lastDay);
    const purchase = { contents: { packageId }, price: membershipPrice(chosen), payMethod, getWarning };
    const hasStarted = await pay(purchase, () => createOrder({ packageId, payMethod, utm_source }));
    if (hasStarted) Analytics.track('vip_pay_view', { payMethod });
  };
  const goToNextStep = (): void => (utm_source === '5' ? setQuestion('contents') : void buy());

  const handlePress = () => {
    choiceOnPress.current = choice;
    Analytics.track('vip_open_click', { vip_package_type: current?.name, openvip_pagename: page });
    if (!isAgreed) {
      shake.start();
      return setQuestion('agreement');
    }
    if (utm_source !== '5') sheets.hide(PAYMENT_SHEET);
    goToNextStep();
  };

  return (
    <View style={styles.foot}>
      {current && current.discountAmount > 0 && (
        <CouponCountdown amount={current.discountAmount} end={current.couponEndTime} />
      )}
      <GoldButton {...buttonTitles(current, isVip)} width="90%" disabled={!current} onPress={handlePress} />
      <Animated.View style={{ transform: [{ translateX: shake.offset }] }}>
        <AgreementRow label="我已经阅读并同意" isAgreed={isAgreed} onChange={setIsAgreed} isRenewed />
      </Animated.View>
      <OpenAlert visible={question === 'agreement'} onClose={() => setQuestion(undefined)} sumPay={goToNextStep} />
      <OpenAlertTip
        visible={question === 'contents'}
        onClose={() => setQuestion(undefined)}
        sumPay={() => void buy()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { alignItems: 'center', gap: px(8), paddingVertical: px(8) },
});
