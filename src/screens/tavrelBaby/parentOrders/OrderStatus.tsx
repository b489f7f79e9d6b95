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
  /** The current status. The one in `order` may be older. */
  status: number;
  isSchool: boolean;
  /** Called when the time to pay is over. It reloads the order, since a payment may still be in progress. */
  onTimeOver: () => void;
};

/** The status of an order, or how long it can still be paid. */
export function OrderStatus({ order: { createTime, payMethod }, status, isSchool, onTimeOver }: Props) {
  const isUnpaid = status === orderStatus.unpaid;
  const isTransfer = payMethod === payBy.transfer;
  const end = (createTime + PAY_WINDOW) * 1000;
  const [hadTime] = useState(() => !isTransfer && platformTime() < end);
  return (
    <View style={styles.head}>
      <Image source={iconsFor(isSchool)[status]} style={styles.icon} />
      {isUnpaid && hadTime ? (
        <Countdown end={end} callback={onTimeOver} />
      ) : (
        <Text variant="h2" style={styles.status}>
          {/* The money of a transfer has already been sent: "待支付" would make the user send it again. */}
          {isUnpaid && isTransfer ? '待审核' : statusTexts[status]}
        </Text>
      )}
    </View>
  );
}

/** The icons, indexed by `status`. */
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
