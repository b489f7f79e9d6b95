import { useRef, useState } from 'react';
import { ImageBackground, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { memberImages } from '#/assets/images/member';
import { Loaded } from '#/components/requests/Loaded';
import { CheckMark, Empty, Icon, Pressable, Text } from '#/kit';
import type { KnownMember } from '#/screens/member/home/tabs';
import { ContrastTable } from '#/screens/member/membership/ContrastTable';
import { AgreementLink } from '#/screens/member/purchase/AgreementRow';
import { gold, red } from '#/screens/member/purchase/colors';
import { GoldButton } from '#/screens/member/purchase/GoldButton';
import { PayItem } from '#/screens/member/purchase/PayItem';
import { launch } from '#/services/host';
import type { ParentVideoPackage } from '#/services/requests/videoService';
import { webUrl } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { px, themeColors, unitWidth } from '#/theme';
import { payBy } from '#/utils/codeTables';
import { getMemberStatus } from '#/utils/dates';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { BoughtFor } from './BoughtFor';
import { PackageRow } from './PackageRow';
import { NotSold } from './ParentIndexScreen';
import { PersonList } from './PersonList';
import { useVideoOffer, useVideoSale } from './useVideoSale';

type Props = { vipMember?: KnownMember; benefitNumber: number };

/** The live video and the membership in one order. */
export const FederationMembers = (props: Props) => (useVideoOffer() ? <JointSale {...props} /> : <NotSold />);

function JointSale({ vipMember, benefitNumber }: Props) {
  const sale = useVideoSale({ isJoint: true, payMethod: payBy.alipay });
  const { offer, packages, current, payMethod, choosePayAway, family, openUser, togglePerson, child } = sale;
  const isMember = userStore((user) => user.jointMode > 0);
  const page = useRef<ScrollViewInstance>(null);
  const [isAgreed, setIsAgreed] = useState(true);
  const buy = () => sale.buy() || page.current?.scrollToEnd({ animated: true });
  return (
    <Loaded request={offer}>
      {() =>
        current ? (
          <View style={styles.tab}>
            <ScrollView ref={page}>
              <ImageBackground source={memberImages.federationBannerIcon} style={styles.banner}>
                <Text variant="h2" style={styles.bannerText}>
                  限时活动7.9折{'\n'}立即开通每月可省5元
                </Text>
              </ImageBackground>
              <View style={styles.content}>
                <View>
                  <View style={styles.line}>
                    <Text role="heading" variant="h2">
                      选择套餐
                    </Text>
                    <Pressable hitSlop={10} onPress={() => explain(isMember)} style={styles.explanation}>
                      <Text variant="p2" color="gray400">
                        什么是联合会员
                      </Text>
                      <Icon name="question" size={px(14)} color={themeColors.gray400} />
                    </Pressable>
                  </View>
                  <PackageRow
                    packages={packages}
                    current={current}
                    onChoose={(id) => {
                      choosePayAway(payBy.alipay);
                      sale.choosePackage(id);
                    }}
                  />
                </View>
                {child && <BoughtFor child={child} />}
                <PayItem curPayAway={payMethod} choosePayAway={choosePayAway} />
                <View style={styles.privileges}>
                  <Text role="heading" variant="h2">
                    联合会员享<Text style={styles.gold}>{benefitNumber}+1</Text>项特权
                  </Text>
                  <Text variant="p2" color="gray400">
                    尊享栖果会员+宝贝在线双会员权益
                  </Text>
                </View>
                <ContrastTable type={3} />
                <PersonList
                  family={family}
                  openUser={openUser}
                  onToggle={togglePerson && (({ id }) => togglePerson(id))}
                />
                {vipMember && (
                  <View style={styles.states}>
                    <Text variant="h3">您当前服务的状态：</Text>
                    <ServiceState name="在线看宝贝视频服务：" endDate={vipMember.babyOnlineSvcEndDate} />
                    <ServiceState name="栖果会员：" endDate={vipMember.serviceEndDate} />
                  </View>
                )}
              </View>
            </ScrollView>
            <View style={styles.foot}>
              <GoldButton title="立即支付开通" onPress={buy} />
              <Text variant="p3" color="gray400" style={styles.tip}>
                {tipFor(current, isMember)}
              </Text>
              <View style={styles.agreement}>
                <CheckMark
                  isChecked={isAgreed}
                  onPress={() => setIsAgreed(!isAgreed)}
                  size={px(18)}
                  label="开通即代表已阅读并同意"
                />
                <AgreementLink name="member" />
              </View>
            </View>
          </View>
        ) : (
          <Empty emptyText="当前学校不支持联合会员" />
        )
      }
    </Loaded>
  );
}

function ServiceState({ name, endDate }: { name: string; endDate: string }) {
  const state = getMemberStatus(endDate);
  return (
    <Text variant="p1">
      {name}
      <Text style={state === '已过期' && styles.over}>{state}</Text>
    </Text>
  );
}

const explain = (isMember: boolean) =>
  launch(isMember ? webUrl`/content/newFederatioMembers` : webUrl`/content/federatioMembers`);

const periods: Record<number, string> = { 3: '季', 6: '半年', 12: '年' };

/** What comes after the time that is paid. */
function tipFor({ name, duration, vipPackage }: ParentVideoPackage, isMember: boolean) {
  if (isMember) return `提示：购买后您将享受${duration}个月的联合会员权益，到期后需要您手动续费延长服务时间`;
  const period = periods[vipPackage?.duration ?? 0] ?? '月';
  const price = convertPriceFromCentToYuan(vipPackage?.renewalPrice);
  return `提示：购买联合会员套餐,可享${name}权益。到期后,在线看视频不会自动续费,栖果会员每${period}按照${price}元自动续费,可随时取消`;
}

const styles = StyleSheet.create({
  tab: { flex: 1, backgroundColor: '#fff' },
  banner: { justifyContent: 'center', width: '100%', height: 228 * unitWidth, paddingHorizontal: px(20) },
  bannerText: { color: '#F5B464' },
  // The last people can be scrolled clear of the customer service.
  content: { gap: px(20), padding: px(16), paddingBottom: px(96) },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  agreement: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  explanation: { flexDirection: 'row', alignItems: 'center', gap: px(4) },
  privileges: { alignItems: 'center', gap: px(4) },
  gold: { color: gold.text },
  states: { gap: px(6) },
  over: { color: red },
  foot: { gap: px(4), paddingHorizontal: px(16), paddingTop: px(8) },
  tip: { textAlign: 'center' },
});
