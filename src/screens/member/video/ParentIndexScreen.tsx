import { useRef } from 'react';
import { Image, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { memberImages } from '#/assets/images/member';
import { BoughtFor } from '#/components/offers/BoughtFor';
import { PackageRow } from '#/components/offers/PackageRow';
import { PersonList } from '#/components/offers/PersonList';
import { useFirstValue } from '#/components/offers/useFirstValue';
import { useVideoSale } from '#/components/offers/useVideoSale';
import { videoPrice } from '#/components/offers/videoSale';
import { Loaded } from '#/components/requests/Loaded';
import { Empty, Gradient, Pressable, ScrollView, Text } from '#/kit';
import type { KnownMember } from '#/screens/member/home/tabs';
import { ContrastTable } from '#/screens/member/membership/ContrastTable';
import { PayItem } from '#/screens/member/purchase/PayItem';
import { Analytics } from '#/services/analytics/Analytics';
import { px, unitWidth } from '#/theme';
import { dividePrices } from '#/utils/money';
import { ReasonsToWatch } from './ReasonsToWatch';
import { showOrder } from './showOrder';
import { useVideoOffer } from './useVideoOffer';

/** `vipMember`: the same record as above the tabs. */
type Props = { vipMember?: KnownMember };

/** Sells the live video without the membership. */
export const ParentIndexScreen = (props: Props) => (useVideoOffer() ? <VideoSale {...props} /> : <NotSold />);

export const NotSold = () => (
  <Empty emptyText="暂时无法在线购买，请联系宝贝所在园所购买此服务" style={styles.notSold} />
);

function VideoSale({ vipMember }: Props) {
  const page = useRef<ScrollViewInstance>(null);
  const sale = useVideoSale({
    sells: (one) => one.isJoint !== 1,
    showOrder,
    showPeople: () => page.current?.scrollToEnd({ animated: true }),
  });
  const { offer, packages, current, payMethod, choosePayAway, family, openUser, togglePerson, child } = sale;
  const shown = useFirstValue(vipMember);
  const buy = () => sale.isReady() && sale.buy(shown);
  return (
    <View style={styles.tab}>
      <ScrollView ref={page}>
        <Image source={memberImages.babyOnlineBannerIcon} style={styles.banner} />
        <View style={styles.content}>
          <View>
            <Text role="heading" variant="h2">
              选择套餐
            </Text>
            <Loaded request={offer} isSmall>
              {() => <PackageRow packages={packages} current={current} onChoose={sale.choosePackage} />}
            </Loaded>
          </View>
          {child && <BoughtFor child={child} />}
          <PayItem curPayAway={payMethod} choosePayAway={choosePayAway} />
          <ReasonsToWatch />
          <ContrastTable type={2} />
          {togglePerson && (
            <PersonList
              family={family}
              openUser={openUser}
              onToggle={(person) => {
                Analytics.track('bbzx_toCoff_Person', { opening_identity: person.name });
                togglePerson(person);
              }}
            />
          )}
        </View>
      </ScrollView>
      <View style={styles.foot}>
        <Pressable onPress={buy} style={styles.bar}>
          <Gradient colors={['#8A5BDD', '#6C3FC4']} direction="right" />
          <Text variant="p1" numberOfLines={1} style={styles.price}>
            每月￥<Text style={styles.amount}>{current ? dividePrices(videoPrice(current), current.duration) : 0}</Text>
            元
          </Text>
          <Text variant="h3" style={styles.pill}>
            立即开启守护
          </Text>
        </Pressable>
        <Text variant="p3" color="gray400" style={styles.tip}>
          提示：单独购买宝贝在线看视频服务{current?.duration}个月，到期后不会自动续费
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, backgroundColor: '#fff' },
  notSold: { paddingHorizontal: px(88) }, // clear of the customer service button
  banner: { width: '100%', height: 228 * unitWidth },
  // Room to scroll the last people out from under the customer service button, also on a tall phone.
  content: { gap: px(20), padding: px(16), paddingBottom: px(176) },
  foot: { gap: px(6), paddingHorizontal: px(16), paddingVertical: px(8), backgroundColor: '#fff' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(8),
    height: px(48),
    paddingLeft: px(20),
    paddingRight: px(6),
    borderRadius: px(24),
    overflow: 'hidden',
  },
  price: { flex: 1, color: '#fff' },
  amount: { fontSize: 20, fontWeight: 'bold', color: '#fff' },
  pill: {
    paddingHorizontal: px(20),
    borderRadius: px(18),
    overflow: 'hidden',
    lineHeight: px(36),
    color: '#6C3FC4',
    backgroundColor: '#fff',
  },
  tip: { textAlign: 'center' },
});
