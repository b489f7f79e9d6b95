import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { useFadingHeader } from '#/components/navigation/useFadingHeader';
import { isNewMember } from '#/components/offers/newMembers';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useFlowerUpdates } from '#/components/requests/useFlowerUpdates';
import { useRequest } from '#/components/requests/useRequest';
import { WaitForRequests } from '#/components/requests/WaitForRequests';
import { ScrollView, Text } from '#/kit';
import { HelpGuide } from '#/screens/member/help/HelpGuide';
import { getBenefits } from '#/screens/member/requests/benefits';
import { Analytics } from '#/services/analytics/Analytics';
import { reportTask } from '#/services/reportTask';
import { getVipMember } from '#/services/requests/member';
import { userStore } from '#/store/userStore';
import { px } from '#/theme';
import { keysOf } from '#/utils/keysOf';
import { Banners } from './Banners';
import { BenefitRow } from './BenefitRow';
import { PaymentSheet } from './PaymentSheet';
import { ProfileCard } from './ProfileCard';

/** `callBack` is called once a membership is paid here; with `pageSource` "flowerTaskPage" the visit counts as a task. */
type Params = { utm_source: string; callBack: () => void; pageSource: string };

/** After how long a visit counts as a task, in ms. */
const VISIT = 10_000;

/** The member's profile and benefits. */
export function MemberCenter({ route }: ScreenProps<'MemberStack', Params>) {
  const { utm_source, callBack, pageSource } = route.params ?? {};
  const member = useRequest(getVipMember, []).data;
  const hasPaid = userStore(isNewMember);
  const benefits = useRequest(getBenefits, [{ byLevel: 1 }]);
  useFlowerUpdates();
  useEffect(() => {
    Analytics.track('vip_center_pageview');
    // Not cleared on unmount: the visit is reported even if the user has left by then.
    if (pageSource === 'flowerTaskPage') setTimeout(() => reportTask('see_vip_center'), VISIT);
  }, [pageSource]);

  return (
    <Container>
      <ScrollView
        onScroll={useFadingHeader({ color: '#4C413F', distance: 100, title: '栖果会员' })}
        scrollEventThrottle={16}
      >
        <Banners />
        <View style={styles.content}>
          <ProfileCard member={member} />
          <Text role="heading" variant="h1">
            我的会员特权
          </Text>
          <View style={styles.benefits}>
            <WaitForRequests requests={[benefits]}>
              <Loaded request={benefits} isSmall>
                {(all) => {
                  const keys = keysOf(all.map(({ title }) => title));
                  return all.map((benefit, index) => (
                    <BenefitRow key={keys[index]} benefit={benefit} member={member} />
                  ));
                }}
              </Loaded>
              <Text variant="p2" color="gray300" style={styles.more}>
                更多会员特权正在开发中！
              </Text>
              <HelpGuide sourceType={2} hideQa={false} />
            </WaitForRequests>
          </View>
        </View>
      </ScrollView>
      {member && !hasPaid && <PaymentSheet member={member} source={utm_source} callBack={callBack} />}
    </Container>
  );
}

const styles = StyleSheet.create({
  // The card overlaps the lower part of the banners.
  content: { marginTop: -px(90), padding: px(16), paddingBottom: px(32), gap: px(20) },
  benefits: { gap: px(20), minHeight: px(200) },
  more: { textAlign: 'center' },
});
