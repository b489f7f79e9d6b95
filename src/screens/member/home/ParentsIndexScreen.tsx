import { useState } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { usePageTime } from '#/components/navigation/usePageTime';
import { Container } from '#/components/page/Container';
import { useRequest } from '#/components/requests/useRequest';
import { TabView } from '#/kit';
import { MemberVipOpen } from '#/screens/member/membership/MemberVipOpen';
import { getBenefits } from '#/screens/member/requests/benefits';
import { FederationMembers } from '#/screens/member/video/FederationMembers';
import { ParentIndexScreen } from '#/screens/member/video/ParentIndexScreen';
import { getVipMember } from '#/services/requests/member';
import { ServiceCenterAvatar } from './ServiceCenterAvatar';
import { TabBar } from './TabBar';
import { tabs } from './tabs';

/** Sells the membership, the live video, and both together. `utm_source` tells where the purchase began. */
export function ParentsIndexScreen({ route }: ScreenProps<'MemberStack', { utm_source: string }>) {
  const vipMember = useRequest(getVipMember, []).data;
  const benefits = useRequest(getBenefits, [{ byLevel: 0 }]);
  const benefitNumber = benefits.data?.length;
  const [tab, setTab] = useState('keys1');
  usePageTime('vip_Pageview');

  return (
    <Container>
      <TabView
        routes={tabs}
        tab={tab}
        onChange={setTab}
        swipeEnabled={false}
        animationEnabled={false}
        renderTabBar={() => (
          <TabBar active={tab} onTabPress={setTab} benefitNumber={benefitNumber} vipMember={vipMember} />
        )}
        renderScene={({ key }) => {
          if (key === 'keys2') return <ParentIndexScreen vipMember={vipMember} />;
          if (key === 'keys3') return <FederationMembers benefitNumber={benefitNumber} vipMember={vipMember} />;
          return <MemberVipOpen vipMember={vipMember} benefits={benefits} source={route.params?.utm_source} />;
        }}
      />
      <ServiceCenterAvatar />
    </Container>
  );
}
