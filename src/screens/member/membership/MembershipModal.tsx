import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { memberImages } from '#/assets/images/member';
import { Avatar, BackgroundPicture, Icon, Modal, Pressable, ScrollView, Text } from '#/kit';
import { timeLeft } from '#/screens/member/purchase/packages';
import type { VipCoupon } from '#/screens/member/requests/packages';
import { Analytics } from '#/services/analytics/Analytics';
import { useTime } from '#/services/useTime';
import { userStore } from '#/store/userStore';
import { px, unitWidth } from '#/theme';
import { readDate } from '#/utils/dates';
import { subtractPrices } from '#/utils/money';
import { platformTime } from '#/utils/platformTime';
import { useIssuedCoupons } from './useIssuedCoupons';

/** After how many seconds the envelope opens by itself. */
const OPENING_TIME = 3;

/** Shows new coupons in an envelope that opens by itself. The user gets the coupons even without opening it. */
export function MembershipModal() {
  const coupons = useIssuedCoupons();
  const [shownAt] = useState(platformTime);
  const [isOpened, setIsOpened] = useState(false);
  const [isClosed, setIsClosed] = useState(false);
  const seconds = useTime((now) =>
    Math.min(OPENING_TIME, Math.max(0, OPENING_TIME - Math.floor((now - shownAt) / 1000))),
  );
  const close = () => setIsClosed(true);
  const open = () => {
    setIsOpened(true);
    Analytics.track('vip_openpage_coupon_pickup');
  };
  return (
    <Modal visible={coupons.length > 0 && !isClosed} onClose={close}>
      {isOpened || seconds === 0 ? (
        <Coupons coupons={coupons} onClose={close} />
      ) : (
        <Envelope seconds={seconds} onPress={open} />
      )}
    </Modal>
  );
}

function Envelope({ seconds, onPress }: { seconds: number; onPress: () => void }) {
  const avatar = userStore((user) => user.userAvatar);
  return (
    <View role="dialog" aria-label="领取立减金" style={styles.envelope}>
      <BackgroundPicture source={memberImages.claimBg} />
      <Avatar uri={avatar} size={46} />
      <Text style={styles.heading}>送您栖果会员立减金</Text>
      <Pressable onPress={onPress} style={styles.button}>
        <Text variant="h2" style={styles.buttonText}>
          立即领取
        </Text>
      </Pressable>
      <Text variant="p1" style={styles.light}>
        {seconds}秒后自动帮你抢券
      </Text>
    </View>
  );
}

function Coupons({ coupons, onClose }: { coupons: VipCoupon[]; onClose: () => void }) {
  const end = readDate(coupons[0]?.endTime).valueOf();
  const left = useTime((now) => timeLeft(end, now));
  return (
    <View style={styles.opened}>
      <View role="dialog" aria-label="恭喜获得栖果会员限时特惠" style={styles.panel}>
        <BackgroundPicture source={memberImages.couponBg} />
        <Text variant="p1" style={styles.light}>
          恭喜获得
        </Text>
        <Text style={styles.heading}>栖果会员限时特惠</Text>
        <ScrollView style={styles.list} contentContainerStyle={styles.rows}>
          {coupons.map(({ couponId, discountAmount, packageTitle }) => (
            <View key={couponId} style={styles.coupon}>
              <BackgroundPicture source={memberImages.couponItembg} />
              <Text numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>
                {subtractPrices(discountAmount, 0)}
                <Text variant="p2" style={styles.red}>
                  元
                </Text>
              </Text>
              <Text variant="p1" numberOfLines={2} style={styles.name}>
                {packageTitle}立减金
              </Text>
            </View>
          ))}
        </ScrollView>
        <View style={styles.lapse}>
          <Image source={memberImages.timerIcon} style={styles.timer} />
          <Text variant="p2" style={styles.light}>
            立减金{left ? `${left}后失效` : '已过期'}
          </Text>
        </View>
        <Pressable onPress={onClose} style={styles.button}>
          <Text variant="h2" style={styles.buttonText}>
            立即使用
          </Text>
        </Pressable>
      </View>
      <Pressable aria-label="关闭" hitSlop={12} onPress={onClose} style={styles.close}>
        <Icon name="x" size={20} color="#fff" />
      </Pressable>
    </View>
  );
}

const u = unitWidth;

const styles = StyleSheet.create({
  envelope: {
    alignItems: 'center',
    justifyContent: 'space-between',
    width: 577.5 * u,
    height: 605.5 * u,
    paddingTop: 44 * u,
    paddingBottom: 45 * u,
  },
  opened: { alignItems: 'center', gap: px(20) },
  panel: {
    alignItems: 'center',
    gap: px(8),
    width: 573.6 * u,
    paddingVertical: px(20),
    borderRadius: px(20),
    overflow: 'hidden',
  },
  heading: { fontSize: 20, lineHeight: 28, fontWeight: 'bold', color: '#FDD695' },
  light: { color: '#FDD695' },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 440 * u,
    height: 88 * u,
    borderRadius: 44 * u,
    backgroundColor: '#FDD695',
  },
  buttonText: { color: '#8F1D14' },
  list: { width: 473.6 * u, maxHeight: 400 * u, flexGrow: 0, borderRadius: px(12), backgroundColor: '#fff' },
  rows: { alignItems: 'center', gap: px(8), padding: px(8) },
  coupon: { flexDirection: 'row', alignItems: 'center', width: 442.4 * u, height: 120.8 * u },
  amount: {
    width: 180 * u,
    fontSize: 34 * u,
    lineHeight: 52 * u,
    fontWeight: 'bold',
    textAlign: 'center',
    color: '#D0241F',
  },
  red: { color: '#D0241F' },
  name: { flex: 1, paddingHorizontal: px(8) },
  lapse: { flexDirection: 'row', alignItems: 'center', gap: px(4) },
  timer: { width: 16, height: 16 },
  close: { padding: 8, borderRadius: 20, backgroundColor: 'rgba(255,255,255,.3)' },
});
