import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { useRequest } from '#/components/requests/useRequest';
import { Button, Sheet, type SheetHandle, Text } from '#/kit';
import { nativeDriver } from '#/kit/nativeDriver';
import { claimMemberCard, getMemberCards, type VipGiftCard } from '#/screens/member/requests/giftCards';
import { Analytics } from '#/services/analytics/Analytics';
import { px } from '#/theme';
import { FriendSelector } from './FriendSelector';
import { WeekCardFace } from './WeekCardFace';

/** A gift card with a week of membership: the user claims it, then gives it to a relative. */
export function MembershipCard() {
  const gifts = useRequest(getMemberCards, []);
  return (
    <View style={styles.room}>
      <Loaded request={gifts} isSmall>
        {({ cards }) => <GiftCard cards={cards ?? []} />}
      </Loaded>
    </View>
  );
}

function GiftCard({ cards }: { cards: VipGiftCard[] }) {
  const [card] = cards;
  const [scale] = useState(() => new Animated.Value(0.95));
  useEffect(() => {
    Animated.spring(scale, { toValue: 1, useNativeDriver: nativeDriver }).start();
  }, [scale]);
  return (
    <View style={styles.row}>
      <Animated.View style={{ transform: [{ scale }] }}>
        <WeekCardFace line="💎 优享 · 7大特权" />
      </Animated.View>
      <View style={styles.words}>
        <Text variant="h3">栖果会员礼品卡(7天)</Text>
        {card ? (
          <>
            <Text variant="p2" color="gray400">
              有效截止日期：{card.endTime.slice(0, 10)}
            </Text>
            <Text variant="p2" color="gray400">
              已送出{card.status >= 1 ? 1 : 0}份/共{cards.length}份
            </Text>
          </>
        ) : (
          <Text variant="p2" color="gray400">
            优享6项特权
          </Text>
        )}
        <View style={styles.action}>{card ? <Giving card={card} /> : <Claiming />}</View>
      </View>
    </View>
  );
}

function Claiming() {
  const { fetchAnswer } = useAnswerCache();
  const claim = async () => {
    await claimMemberCard();
    // There may have been no card to claim. If this request fails, the card appears with the next reload.
    return fetchAnswer(getMemberCards).then(
      ({ cards }) => ({ hasNone: !cards?.length }),
      () => ({ hasNone: false }),
    );
  };
  const claiming = useAction(claim, {
    creates: true,
    success: ({ hasNone }) => (hasNone ? '暂无可领取的礼品卡' : ''),
    next: ({ hasNone }) => !hasNone && Analytics.track('vip_center_freevip_claim_success'),
  });
  const press = () => {
    Analytics.track('vip_center_freevip_pendclaim_click');
    void claiming.run();
  };
  return <Button size="small" title="待领取" loading={claiming.isBusy} onPress={press} />;
}

function Giving({ card }: { card: VipGiftCard }) {
  const sheet = useRef<SheetHandle>(null);
  if (card.status >= 1) {
    return (
      <Text variant="h3" style={styles.given}>
        已赠送
      </Text>
    );
  }
  const choose = () => {
    Analytics.track('vip_center_freevip_giveaway_click');
    sheet.current?.show();
  };
  return (
    <>
      <Button size="small" type="secondary" title="去赠送" onPress={choose} />
      <Sheet ref={sheet} id="friendSelector">
        <FriendSelector cardId={card.cardId} onClose={() => sheet.current?.close()} />
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  room: { minHeight: px(100) }, // room for the loading indicator
  row: { flexDirection: 'row', gap: px(12) },
  words: { flex: 1, gap: px(4) },
  action: { alignItems: 'flex-end', marginTop: 'auto' },
  given: { color: '#0B7A3B' },
});
