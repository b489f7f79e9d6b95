import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AgreementRow } from '#/components/offers/AgreementRow';
import { GoldButton } from '#/components/offers/GoldButton';
import { OpenAlert } from '#/components/offers/OpenAlert';
import type { VideoSale } from '#/components/offers/useVideoSale';
import { isJointMember, userStore } from '#/store/userStore';
import { px } from '#/theme';

type Props = {
  sale: VideoSale;
  /** Until when the page says that the buyer has it already. */
  read?: Parameters<VideoSale['buy']>[0];
  /** Hears what is about to be ordered. */
  onBuy: (sale: VideoSale) => void;
};

/** Buys what is chosen, with the membership only for those who agree to it. */
export function BuyBar({ sale, read, onBuy }: Props) {
  const isJoint = sale.current?.isJoint === 1;
  const isMember = userStore(isJointMember);
  const [isAgreed, setIsAgreed] = useState(false);
  /** What was to be bought when the agreement was asked for. */
  const [asked, setAsked] = useState<VideoSale>();
  const buy = (wanted: VideoSale) => {
    onBuy(wanted);
    wanted.buy(read);
  };
  const press = () => {
    if (!sale.isReady()) return;
    if (isJoint && !isAgreed) setAsked(sale);
    else buy(sale);
  };
  return (
    <View style={styles.foot}>
      <GoldButton title="立即支付开通" onPress={press} />
      {isJoint && <AgreementRow label="阅读并确认" isAgreed={isAgreed} onChange={setIsAgreed} isRenewed={!isMember} />}
      <OpenAlert visible={asked !== undefined} onClose={() => setAsked(undefined)} sumPay={() => asked && buy(asked)} />
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { gap: px(4), paddingHorizontal: px(16), paddingVertical: px(8), backgroundColor: '#fff' },
});
