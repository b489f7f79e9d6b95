import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PAYMENT_SHEET } from '#/components/offers/memberPages';
import { useCloseWhenPaid } from '#/components/payment/useCloseWhenPaid';
import { Icon, Pressable, ScrollView, Sheet, sheets, Text, toast } from '#/kit';
import { PayButton } from '#/screens/member/purchase/PayButton';
import { PriceCard } from '#/screens/member/purchase/PriceCard';
import { usePackageChoice } from '#/screens/member/purchase/usePackageChoice';
import type { VipMemberInfo } from '#/services/requests/member';
import { px, themeColors } from '#/theme';

type Props = { member: VipMemberInfo; source?: string; callBack?: () => void };

const FREE = 1;

/** Offers the paid membership to a free member, once for each visit. */
export function PaymentSheet(props: Props) {
  const isFree = props.member.vipLevel === FREE;
  const isFocused = useIsFocused();
  const wasOffered = useRef(false);
  useEffect(() => {
    if (!isFree || !isFocused || wasOffered.current) return;
    wasOffered.current = true;
    sheets.show(PAYMENT_SHEET);
  }, [isFree, isFocused]);
  return (
    <Sheet id={PAYMENT_SHEET}>
      <Offer {...props} />
    </Sheet>
  );
}

function Offer({ member, source, callBack }: Props) {
  const choice = usePackageChoice({ page: '会员中心页面', maxCount: 5 });
  const finishing = useCloseWhenPaid('支付成功', { next: callBack });
  const close = () => sheets.hide(PAYMENT_SHEET);
  const handleFailure = () => {
    close();
    toast.middle('支付失败');
  };
  return (
    <View>
      <View style={styles.head}>
        <Text role="heading" variant="h2">
          会员续费，享 {member.benefitsCnt}+会员特权
        </Text>
        <Pressable aria-label="关闭" hitSlop={12} onPress={close} style={styles.close}>
          <Icon name="x" size={px(18)} color={themeColors.gray300} />
        </Pressable>
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <PriceCard choice={choice} />
        <PayButton
          choice={choice}
          source={source}
          member={member}
          onPaySuccess={finishing.run}
          onPayFail={handleFailure}
        />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', justifyContent: 'center', height: px(52) },
  close: { position: 'absolute', right: px(16) },
  content: { gap: px(12), paddingHorizontal: px(16), paddingBottom: px(12) },
});
