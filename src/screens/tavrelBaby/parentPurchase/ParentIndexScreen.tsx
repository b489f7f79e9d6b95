import { useLayoutEffect, useRef } from 'react';
import { Image, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { videoServiceImages } from '#/assets/images/videoService';
import { push } from '#/components/navigation/navigate';
import type { ScreenProps } from '#/components/navigation/routes';
import { BoughtFor } from '#/components/offers/BoughtFor';
import { JointExplanation } from '#/components/offers/JointExplanation';
import { PackageRow } from '#/components/offers/PackageRow';
import { PersonList } from '#/components/offers/PersonList';
import { ServiceStates } from '#/components/offers/ServiceStates';
import { useVideoSale } from '#/components/offers/useVideoSale';
import { Container } from '#/components/page/Container';
import { PayItem } from '#/components/payMethod/PayItem';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { WaitForRequests } from '#/components/requests/WaitForRequests';
import { Arrow, Pressable, ScrollView, Text } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';
import { launch } from '#/services/host';
import { getInvoiceConfig } from '#/services/requests/app';
import { getVipMember } from '#/services/requests/member';
import { isJointMember, userStore } from '#/store/userStore';
import { px, themeColors, unitWidth } from '#/theme';
import { payBy } from '#/utils/codeTables';
import { stackLink } from '#/utils/links';
import { BuyBar } from './BuyBar';
import { packageTip } from './packageTip';
import { trackPurchase } from './purchaseEvents';

/** Any value of `hidden` means that the host shows the screen within a page of its own. */
type Params = { hidden: string };

/** Where parents buy the live video, alone or with the membership. */
export function ParentIndexScreen({ route, navigation }: ScreenProps<'TavrelStack', Params>) {
  const isHidden = Boolean(route.params?.hidden);
  useLayoutEffect(() => {
    if (isHidden) navigation.setOptions({ headerShown: false });
  }, [isHidden, navigation]);

  const member = useRequest(getVipMember, []).data;
  const tips = useRequest(getInvoiceConfig, []).data?.tavrelPackageTip;
  const isMember = userStore(isJointMember);
  const page = useRef<ScrollViewInstance>(null);
  const track = (event: string, choice: Parameters<typeof trackPurchase>[2]) =>
    trackPurchase(event, { pageName: isHidden ? '岚汐宝贝' : '开通视频服务', vipLevel: member?.vipLevel }, choice);

  const sale = useVideoSale({
    onPaid: () => track('bbzx_toCoff_payOK', { payMethod, chosen: current }),
    showOrder: ({ orderId }) =>
      isHidden
        ? launch(stackLink('TavrelStack', 'VideoServiceOrderDetailScreen', { orderId }))
        : navigation.push('VideoServiceOrderDetailScreen', { orderId }),
    showPeople: () => isHidden && page.current?.scrollToEnd({ animated: true }),
  });
  const { offer, packages, current, payMethod, family, openUser, togglePerson, child } = sale;
  const tip = current && packageTip(current, isMember, tips);
  return (
    <Container hasHeader={!isHidden}>
      <Loaded request={offer}>
        {() => (
          <WaitForRequests requests={[family]}>
            <ScrollView ref={page}>
              {!isHidden && <Image source={videoServiceImages.bannerIcon} style={styles.banner} />}
              <View style={styles.content}>
                <View>
                  <Heading isJointSold={packages.some((one) => one.isJoint === 1)} isHidden={isHidden} />
                  <PackageRow
                    packages={packages}
                    current={current}
                    hasPointer
                    badgeOf={(one) => (one.isJoint === 1 ? '联合会员' : '在线看宝贝')}
                    onChoose={(one) => {
                      track('bbzx_toCoff_VIPtype', { chosen: one });
                      sale.choosePackage(one);
                    }}
                  />
                  {tip && (
                    <Text variant="p2" color="gray400" style={styles.tip}>
                      提示：{tip}
                    </Text>
                  )}
                </View>
                {child && <BoughtFor child={child} />}
                {(togglePerson || isMember) && (
                  <PersonList
                    family={family}
                    openUser={openUser}
                    onToggle={
                      togglePerson &&
                      ((person) => {
                        Analytics.track('bbzx_toCoff_Person', { opening_identity: person.name });
                        togglePerson(person);
                      })
                    }
                  />
                )}
                {current?.isJoint === 1 && !isMember && member && <ServiceStates member={member} />}
                <PayItem
                  offered={[payBy.weChat, payBy.alipay]}
                  curPayAway={payMethod}
                  choosePayAway={(method) => {
                    track('bbzx_toCoff_paytype', { payMethod: method });
                    sale.choosePayAway(method);
                  }}
                />
              </View>
            </ScrollView>
            <BuyBar
              sale={sale}
              onBuy={({ payMethod, current }) => track('bbzx_toCoff_open_click', { payMethod, chosen: current })}
            />
          </WaitForRequests>
        )}
      </Loaded>
    </Container>
  );
}

/** If joint packages are on offer, it has links to their explanation and to the membership alone. */
const Heading = ({ isJointSold, isHidden }: { isJointSold: boolean; isHidden: boolean }) => (
  <View style={styles.line}>
    <Text role="heading" variant="h2">
      选择套餐
    </Text>
    {isJointSold && (
      <>
        <JointExplanation onOpen={() => Analytics.track('bbzx_toCoff_combineVIP_click')} />
        <Pressable role="link" hitSlop={10} onPress={() => openMembership(isHidden)} style={styles.more}>
          <Text variant="p2" color="gray300">
            更多栖果会员套餐
          </Text>
          <Arrow />
        </Pressable>
      </>
    )}
  </View>
);

function openMembership(isHidden: boolean) {
  if (!isHidden) return push('MemberStack', { screen: 'ParentsIndexScreen' });
  Analytics.track('bbzx_toCoff_moreVIPtype_click');
  launch(stackLink('MemberStack', 'ParentsIndexScreen'));
}

const styles = StyleSheet.create({
  banner: { width: '100%', height: 228 * unitWidth },
  content: { gap: px(20), padding: px(16) },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: px(8), marginBottom: px(4) },
  more: { flexDirection: 'row', alignItems: 'center', marginLeft: 'auto' },
  tip: { marginTop: px(4), padding: px(12), borderRadius: px(8), backgroundColor: themeColors.gray50 },
});
