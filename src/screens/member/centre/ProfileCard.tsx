import { useNavigation } from '@react-navigation/native';
import { Image, StyleSheet, View } from 'react-native';
import { memberImages } from '#/assets/images/member';
import { navigate } from '#/components/navigation/navigate';
import type { Navigation } from '#/components/navigation/routes';
import { gold, red } from '#/components/offers/colors';
import { isNewMember } from '#/components/offers/newMembers';
import { Avatar, BackgroundPicture, Pressable, Text } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';
import { launch } from '#/services/host';
import type { VipMemberInfo } from '#/services/requests/member';
import { webUrl } from '#/services/serviceAddresses';
import { useTime } from '#/services/useTime';
import { userStore } from '#/store/userStore';
import { px } from '#/theme';
import { getMemberStatus } from '#/utils/dates';

export const openFlowerTasks = () => navigate('PointStack', { screen: 'ParentsTaskScreen' });

/** The member's name, the end of the membership, and counters such as red flowers and coupons. */
export function ProfileCard({ member }: { member?: VipMemberInfo }) {
  const navigation = useNavigation<Navigation<'MemberStack'>>();
  const { userAvatar, userName, userId, instId, studentId } = userStore();
  const hasPaid = userStore(isNewMember);
  const buy = () => navigation.push('ParentsIndexScreen');
  const counters = [
    { name: '特权', count: member ? `${member.benefitsCnt ?? 0}+` : '--' },
    { name: '小红花', count: member ? (member.score ?? 0) : '--', open: openFlowerTasks },
    {
      name: '积分商城',
      count: '100+',
      open: () => launch(webUrl`/point/redirect?instId=${instId}&userId=${userId}&studentId=${studentId}`),
    },
    { name: '优惠券', count: member ? (member.couponCnt ?? 0) : '--', open: buy },
  ];
  const press = (name: string, open: () => void) => () => {
    Analytics.track('vip_center_personalcard_btn_click', { vipcenter_btn: name });
    open();
  };
  return (
    <View style={styles.card}>
      <BackgroundPicture source={memberImages.bgIcon3} />
      <View style={styles.user}>
        <Avatar uri={userAvatar} size={px(48)} />
        <View style={styles.words}>
          <View style={styles.name}>
            <Text variant="h2" numberOfLines={1} style={styles.nameText}>
              {userName}
            </Text>
            {member?.vipLevel === 1 && !hasPaid ? (
              <Text variant="p3" style={styles.free}>
                免费会员
              </Text>
            ) : (
              <Image source={memberImages.vip} aria-label="VIP" style={styles.badge} />
            )}
          </View>
          <EndDate member={member} hasPaid={hasPaid} />
        </View>
      </View>
      <View style={styles.counters}>
        {counters.map(({ name, count, open }) => (
          <Pressable
            key={name}
            role={open ? 'button' : 'none'}
            disabled={!open}
            onPress={open && press(name, open)}
            style={styles.counter}
          >
            <Text variant="h2" numberOfLines={1} adjustsFontSizeToFit style={styles.light}>
              {count}
            </Text>
            <Text variant="p3" numberOfLines={1} adjustsFontSizeToFit style={styles.light}>
              {name}
            </Text>
          </Pressable>
        ))}
        <Pressable onPress={press('立即续费', buy)} style={styles.renew}>
          <Text variant="h3" style={styles.renewText}>
            立即续费
          </Text>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * Shows when the membership ends, or "已过期". Until the platform has answered, "已过期" depends on the end date that was known
 * when the app started. It isn't shown right after a payment, of which the platform may not know yet.
 */
function EndDate({ member, hasPaid }: { member?: VipMemberInfo; hasPaid: boolean }) {
  const knownEnd = userStore((user) => user.vipEndDate);
  const isOver = useTime((now) =>
    member
      ? !member.serviceEndDate || getMemberStatus(member.serviceEndDate) === '已过期'
      : knownEnd !== '' && Number(knownEnd) * 1000 < now,
  );
  return (
    <Text variant="p2" style={styles.light}>
      栖果会员
      {isOver ? !hasPaid && <Text style={styles.over}>·已过期</Text> : member && `·${member.serviceEndDate}到期`}
    </Text>
  );
}

const styles = StyleSheet.create({
  card: { gap: px(16), padding: px(16), borderRadius: px(16), overflow: 'hidden', backgroundColor: '#4C413F' },
  user: { flexDirection: 'row', alignItems: 'center', gap: px(12) },
  words: { flex: 1, gap: px(4) },
  name: { flexDirection: 'row', alignItems: 'center', gap: px(6) },
  nameText: { flexShrink: 1, color: '#FCE8C3' },
  badge: { width: 44, height: 18 },
  free: {
    paddingHorizontal: px(6),
    borderRadius: px(8),
    overflow: 'hidden',
    color: '#fff',
    backgroundColor: red,
  },
  light: { color: '#FCE8C3' },
  over: { color: '#FF9C90' },
  counters: { flexDirection: 'row', alignItems: 'center' },
  counter: { flex: 1, alignItems: 'center', gap: px(2) },
  renew: {
    justifyContent: 'center',
    height: px(34),
    paddingHorizontal: px(10),
    borderRadius: px(17),
    backgroundColor: '#F5D08A',
  },
  renewText: { color: gold.letters },
});
