import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { Loaded } from '#/components/requests/Loaded';
import type { RequestState } from '#/components/requests/useRequest';
import { WaitForRequests } from '#/components/requests/WaitForRequests';
import { ScrollView } from '#/kit';
import { HelpGuide } from '#/screens/member/help/HelpGuide';
import { PayButton } from '#/screens/member/purchase/PayButton';
import { PriceCard } from '#/screens/member/purchase/PriceCard';
import { usePackageChoice } from '#/screens/member/purchase/usePackageChoice';
import type { VipBenefit } from '#/screens/member/requests/benefits';
import type { VipMemberInfo } from '#/services/requests/member';
import { hairlineWidth, px, themeColors, unitWidth } from '#/theme';
import { BenefitBox } from './BenefitBox';
import { ContrastTable } from './ContrastTable';
import { MembershipModal } from './MembershipModal';
import { RetentionModal } from './RetentionModal';

type Props = {
  vipMember?: Pick<VipMemberInfo, 'serviceEndDate'>;
  benefits: RequestState<VipBenefit[]>;
  /** Where the purchase began. */
  source?: string;
};

/** The tab that sells the membership: its benefits, and its packages. */
export function MemberVipOpen({ vipMember, benefits, source }: Props) {
  const navigation = useNavigation<Navigation<'MemberStack'>>();
  const choice = usePackageChoice({ page: '会员开通页面' });
  const [isLeaving, setIsLeaving] = useState(false);
  const handleSuccess = () => {
    setIsLeaving(false);
    navigation.push('MemberCenter');
  };
  return (
    <View style={styles.tab}>
      <ScrollView contentContainerStyle={styles.content}>
        <WaitForRequests requests={[benefits, ...choice.requests]}>
          <Loaded request={benefits} isSmall>
            {(all) => <BenefitBox benefitArray={all} />}
          </Loaded>
          <View style={styles.rest}>
            <PriceCard choice={choice} />
            <ContrastTable type={1} />
            <HelpGuide sourceType={1} hideQa />
          </View>
        </WaitForRequests>
      </ScrollView>
      <View style={styles.foot}>
        <PayButton
          choice={choice}
          source={source}
          member={vipMember}
          onPaySuccess={handleSuccess}
          onPayFail={() => setIsLeaving(true)}
        />
      </View>
      <MembershipModal />
      <RetentionModal visible={isLeaving} benefit={benefits.data?.length} onClose={() => setIsLeaving(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, backgroundColor: '#fff' },
  content: { flexGrow: 1, paddingVertical: px(16), gap: px(20) },
  rest: { gap: px(24), paddingHorizontal: 30 * unitWidth },
  foot: { borderTopWidth: hairlineWidth, borderColor: themeColors.gray100, backgroundColor: '#fff' },
});
