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
  /** Called just before the order is made. */
  onBuy: (sale: VideoSale) => void;
};

/** Buys the chosen package. For a joint package, the user has to agree to the membership's terms first. */
export function BuyBar({ sale, onBuy }: Props) {
  const isJoint = sale.current?.isJoint === 1;
  const isMember = userStore(isJointMember);
  const [isAgreed, setIsAgreed] = useState(false);
  /** The sale for which the user is being asked to agree. */
  const [saleToConfirm, setSaleToConfirm] = useState<VideoSale>();
  const buy = (chosen: VideoSale) => {
    onBuy(chosen);
    chosen.buy();
  };
  const handlePress = () => {
    if (!sale.isReady()) return;
    if (isJoint && !isAgreed) setSaleToConfirm(sale);
    else buy(sale);
  };
  return (
    <View style={styles.foot}>
      <GoldButton title="立即支付开通" onPress={handlePress} />
      {isJoint && <AgreementRow label="阅读并确认" isAgreed={isAgreed} onChange={setIsAgreed} isRenewed={!isMember} />}
      <OpenAlert
        visible={saleToConfirm !== undefined}
        onClose={() => setSaleToConfirm(undefined)}
        sumPay={() => saleToConfirm && buy(saleToConfirm)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { gap: px(4), paddingHorizontal: px(16), paddingVertical: px(8), backgroundColor: '#fff' },
});
