import { type ReactNode, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { videoServiceImages } from '#/assets/images/videoService';
import { BottomBar } from '#/components/page/BottomBar';
import { Text } from '#/kit';
import { OrderFacts } from '#/screens/tavrelBaby/orders/OrderFacts';
import { OrderTitle } from '#/screens/tavrelBaby/orders/OrderTitle';
import type { VideoServiceOrder } from '#/services/requests/videoService';
import { px, themeColors } from '#/theme';
import { payBy } from '#/utils/codeTables';
import { getRemainTime, parseTime } from '#/utils/dates';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { Countdown } from './Countdown';
import { OpenOrderButtons } from './OpenOrderButtons';
import { isByStaff, isForChildren, isMembership, numberOf, openedBy, orderStatus, statusTexts } from './parentOrder';
import { Shares } from './Shares';
import { useOpenOrders } from './useOpenOrders';

type Props = {
  order: VideoServiceOrder;
  /** The school looks at it. */
  isSchool: boolean;
  /** Asks what has become of it: it may be at the cashier still. */
  onTimeOver: () => void;
};

export function ParentOrder({ order, isSchool, onTimeOver }: Props) {
  const { reasonSheet, ...actions } = useOpenOrders();
  const status = actions.statusNow(order.orderId, order.payStatus);
  const { studentInfo, profit } = order;
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.head}>
          <Image source={statusIcon(status, isSchool)} style={styles.icon} />
          <Status order={order} status={status} onTimeOver={onTimeOver} />
        </View>

        <OrderFacts>
          <OrderTitle
            title={order.typeName}
            icon={isSchool ? commonImages.orderServesNameIcon : commonImages.parentOrderServesNameIcon}
          />
          {isSchool && !isByStaff(order) && (
            <Section title="学生信息">
              <Text variant="p2">
                {studentInfo?.studentName}-{studentInfo?.className}
              </Text>
            </Section>
          )}
          <Section title={isForChildren(order) ? '开通学生' : '开通家长'}>
            {openedBy(order).map(({ id, name, time }) => (
              <View key={id}>
                <Text variant="p2">{name}</Text>
                <Text variant="p3" color="gray300">
                  生效时间：{time}
                </Text>
              </View>
            ))}
          </Section>
          <Section>
            {!isMembership(order) && <Text variant="p2">缴费单位:{order.instName}</Text>}
            <Text variant="p2">
              缴费总计:<Text variant="h3">￥{convertPriceFromCentToYuan(order.payAmount)}</Text>
            </Text>
          </Section>
        </OrderFacts>

        <OrderFacts
          facts={[
            ['订单编号：', numberOf(order), 'canBeCopied'],
            ['订单创建人：', order.orderName],
            ['订单时间：', parseTime(order.createTime) ?? ''],
            ['支付时间：', (order.payTime && parseTime(order.payTime)) || undefined],
          ]}
        />
        {isSchool && profit && <Shares profit={profit} />}
      </ScrollView>
      {status === orderStatus.unpaid && (
        <BottomBar>
          <OpenOrderButtons order={order} actions={actions} />
        </BottomBar>
      )}
      {reasonSheet}
    </>
  );
}

type StatusProps = Pick<Props, 'order' | 'onTimeOver'> & { status: number };

/** In words, or the time that is left to pay. */
function Status({ order: { createTime, payMethod }, status, onTimeOver }: StatusProps) {
  const [hasTime, setHasTime] = useState(() => payMethod !== payBy.transfer && getRemainTime(createTime * 1000) > 0);
  const runOut = () => {
    setHasTime(false);
    onTimeOver();
  };
  if (status === orderStatus.unpaid && hasTime) {
    return <Countdown end={(createTime + PAY_WINDOW) * 1000} callback={runOut} />;
  }
  return (
    <Text variant="h2" style={styles.status}>
      {statusTexts[status]}
    </Text>
  );
}

/** How long an order can be paid, in s. */
const PAY_WINDOW = 1800;

function statusIcon(status: number, isSchool: boolean) {
  const paid = isSchool ? videoServiceImages.teacherPayedIcon : videoServiceImages.payedIcon;
  return [videoServiceImages.payingIcon, paid, videoServiceImages.cancelPayIcon, videoServiceImages.cancelPayIcon][
    status
  ];
}

const Section = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View style={styles.section}>
    {title && (
      <Text role="heading" variant="p2" color="gray300">
        {title}
      </Text>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  page: { gap: px(12), padding: px(12), paddingBottom: px(24) },
  head: { flexDirection: 'row', alignItems: 'center', gap: px(10), minHeight: px(48), paddingHorizontal: px(4) },
  icon: { width: px(32), height: px(32) },
  status: { color: themeColors.textColor },
  section: { gap: px(8) },
});
