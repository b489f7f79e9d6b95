import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { videoServiceImages } from '#/assets/images/videoService';
import { Text } from '#/kit';
import type { VideoServiceOrder } from '#/services/requests/videoService';
import { px, themeColors } from '#/theme';
import { payBy } from '#/utils/codeTables';
import { PAY_WINDOW } from '#/utils/dates';
import { platformTime } from '#/utils/platformTime';
import { Countdown } from './Countdown';
import { orderStatus, statusTexts } from './parentOrder';

type Props = {
  order: VideoServiceOrder;
  /** As it is by now, whatever the order itself says. */
  status: number;
  isSchool: boolean;
  /** Asks what has become of the order: it may still be at the cashier. */
  onTimeOver: () => void;
};

/** How an order stands, or how long it can still be paid. */
export function OrderStatus({ order: { createTime, payMethod }, status, isSchool, onTimeOver }: Props) {
  const isUnpaid = status === orderStatus.unpaid;
  const isTransfer = payMethod === payBy.transfer;
  const end = (createTime + PAY_WINDOW) * 1000;
  const [hasTime, setHasTime] = useState(() => !isTransfer && platformTime() < end);
  const runOut = () => {
    setHasTime(false);
    onTimeOver();
  };
  return (
    <View style={styles.head}>
      <Image source={iconsFor(isSchool)[status]} style={styles.icon} />
      {isUnpaid && hasTime ? (
        <Countdown end={end} callback={runOut} />
      ) : (
        <Text variant="h2" style={styles.status}>
          {/* The money has been sent: nobody is to send it again. */}
          {isUnpaid && isTransfer ? '待审核' : statusTexts[status]}
        </Text>
      )}
    </View>
  );
}

/** By `status`. */
function iconsFor(isSchool: boolean) {
  const { payingIcon, payedIcon, teacherPayedIcon, cancelPayIcon } = videoServiceImages;
  return [payingIcon, isSchool ? teacherPayedIcon : payedIcon, cancelPayIcon, cancelPayIcon];
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(10),
    minHeight: px(48),
    marginBottom: px(12),
    paddingHorizontal: px(4),
  },
  icon: { width: px(32), height: px(32) },
  status: { color: themeColors.textColor },
});
