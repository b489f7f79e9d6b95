import { useRef, useState } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { memberImages } from '#/assets/images/member';
import { AgreementRow } from '#/components/offers/AgreementRow';
import { BoughtFor } from '#/components/offers/BoughtFor';
import { gold } from '#/components/offers/colors';
import { GoldButton } from '#/components/offers/GoldButton';
import { JointExplanation } from '#/components/offers/JointExplanation';
import { PackageRow } from '#/components/offers/PackageRow';
import { PersonList } from '#/components/offers/PersonList';
import { ServiceStates } from '#/components/offers/ServiceStates';
import { useFirstValue } from '#/components/offers/useFirstValue';
import { useVideoSale } from '#/components/offers/useVideoSale';
import { renewalTip } from '#/components/offers/videoSale';
import { Loaded } from '#/components/requests/Loaded';
import { BackgroundPicture, Empty, ScrollView, Text } from '#/kit';
import type { KnownMember } from '#/screens/member/home/tabs';
import { ContrastTable } from '#/screens/member/membership/ContrastTable';
import { PayItem } from '#/screens/member/purchase/PayItem';
import type { ParentVideoPackage } from '#/services/requests/videoService';
import { isJointMember, userStore } from '#/store/userStore';
import { px, unitWidth } from '#/theme';
import { payBy } from '#/utils/codeTables';
import { NotSold } from './ParentIndexScreen';
import { showOrder } from './showOrder';
import { useVideoOffer } from './useVideoOffer';

type Props = { vipMember?: KnownMember; benefitNumber?: number };

/** The live video and the membership in one order. */
export const FederationMembers = (props: Props) => (useVideoOffer() ? <JointSale {...props} /> : <NotSold />);

function JointSale({ vipMember, benefitNumber }: Props) {
  const page = useRef<ScrollViewInstance>(null);
  const sale = useVideoSale({
    sells: (one) => one.isJoint === 1,
    payMethod: payBy.alipay,
    showOrder,
    showPeople: () => page.current?.scrollToEnd({ animated: true }),
  });
  const { offer, packages, current, payMethod, choosePayAway, family, openUser, togglePerson, child } = sale;
  const isMember = userStore(isJointMember);
  const [isAgreed, setIsAgreed] = useState(true);
  const shown = useFirstValue(vipMember);
  // The end dates are at the end of a long page: only users who choose people there have read them.
  const buy = () => sale.isReady() && sale.buy(togglePerson ? shown : undefined);
  return (
    <Loaded request={offer}>
      {() =>
        current ? (
          <View style={styles.tab}>
            <ScrollView ref={page}>
              <View style={styles.banner}>
                <BackgroundPicture source={memberImages.federationBannerIcon} />
                <Text variant="h2" style={styles.bannerText}>
                  限时活动7.9折{'\n'}立即开通每月可省5元
                </Text>
              </View>
              <View style={styles.content}>
                <View>
                  <View style={styles.line}>
                    <Text role="heading" variant="h2">
                      选择套餐
                    </Text>
                    <JointExplanation />
                  </View>
                  <PackageRow packages={packages} current={current} onChoose={sale.choosePackage} />
                </View>
                {child && <BoughtFor child={child} />}
                <PayItem curPayAway={payMethod} choosePayAway={choosePayAway} />
                <View style={styles.privileges}>
                  <Text role="heading" variant="h2">
                    联合会员享<Text style={styles.gold}>{benefitNumber ?? '--'}+1</Text>项特权
                  </Text>
                  <Text variant="p2" color="gray400">
                    尊享栖果会员+宝贝在线双会员权益
                  </Text>
                </View>
                <ContrastTable type={3} />
                <PersonList family={family} openUser={openUser} onToggle={togglePerson} />
                {vipMember && <ServiceStates member={vipMember} />}
              </View>
            </ScrollView>
            <View style={styles.foot}>
              <GoldButton title="立即支付开通" onPress={buy} />
              <Text variant="p3" color="gray400" style={styles.tip}>
                {tipFor(current, isMember)}
              </Text>
              <AgreementRow label="开通即代表已阅读并同意" isAgreed={isAgreed} onChange={setIsAgreed} />
            </View>
          </View>
        ) : (
          <Empty emptyText="当前学校不支持联合会员" />
        )
      }
    </Loaded>
  );
}

/** Says what happens when the paid time is over. */
const tipFor = (one: ParentVideoPackage, isMember: boolean) =>
  isMember
    ? `提示：购买后您将享受${one.duration}个月的联合会员权益，到期后需要您手动续费延长服务时间`
    : `提示：${renewalTip(one)}`;

const styles = StyleSheet.create({
  tab: { flex: 1, backgroundColor: '#fff' },
  banner: { justifyContent: 'center', width: '100%', height: 228 * unitWidth, paddingHorizontal: px(20) },
  bannerText: { color: '#F5B464' },
  // Room to scroll the last people out from under the customer service button.
  content: { gap: px(20), padding: px(16), paddingBottom: px(96) },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  privileges: { alignItems: 'center', gap: px(4) },
  gold: { color: gold.text },
  foot: { gap: px(4), paddingHorizontal: px(16), paddingTop: px(8), backgroundColor: '#fff' },
  tip: { textAlign: 'center' },
});
