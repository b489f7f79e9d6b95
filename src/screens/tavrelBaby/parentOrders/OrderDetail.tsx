import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { BottomBar } from '#/components/page/BottomBar';
import { FlatList, Text } from '#/kit';
import { OrderFacts } from '#/screens/tavrelBaby/OrderFacts';
import { OrderTitle } from '#/screens/tavrelBaby/OrderTitle';
import type { VideoServiceOrder } from '#/services/requests/videoService';
import { px } from '#/theme';
import { parseTime } from '#/utils/dates';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { OpenOrderButtons } from './OpenOrderButtons';
import { OrderStatus } from './OrderStatus';
import { isByStaff, isForChildren, isMembership, numberOf, type Opened, openedBy, orderStatus } from './parentOrder';
import { Shares } from './Shares';
import { useOpenOrders } from './useOpenOrders';

type Props = {
  order: VideoServiceOrder;
  /** Shows the order as the school sees it. */
  isSchool: boolean;
  /** Called when the time to pay is over. */
  onTimeOver: () => void;
};

export function OrderDetail({ order, isSchool, onTimeOver }: Props) {
  const { actions, reasonSheet } = useOpenOrders();
  const [isTimeOver, setIsTimeOver] = useState(false);
  // The platform may cancel the order some time later.
  const isLate = isTimeOver && order.payStatus === orderStatus.unpaid;
  const status = actions.statusNow(order.orderId, isLate ? orderStatus.cancelled : order.payStatus);
  const handleTimeOver = () => {
    setIsTimeOver(true);
    onTimeOver();
  };
  const { studentInfo, profit } = order;
  return (
    <>
      {/* A list, since staff may open the service for a thousand families in one order. */}
      <FlatList
        data={openedBy(order)}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderOpened}
        ListHeaderComponent={
          <>
            <OrderStatus order={order} status={status} isSchool={isSchool} onTimeOver={handleTimeOver} />
            <View style={[styles.part, styles.top]}>
              <OrderTitle
                title={order.typeName}
                icon={isSchool ? commonImages.orderServesNameIcon : commonImages.parentOrderServesNameIcon}
              />
              {isSchool && !isByStaff(order) && (
                <>
                  <Heading title="学生信息" />
                  <Text variant="p2">
                    {studentInfo?.studentName}-{studentInfo?.className}
                  </Text>
                </>
              )}
              <Heading title={isForChildren(order) ? '开通学生' : '开通家长'} />
            </View>
          </>
        }
        ListFooterComponent={
          <View style={styles.rest}>
            <View style={[styles.part, styles.bottom]}>
              {!isMembership(order) && <Text variant="p2">缴费单位:{order.instName}</Text>}
              <Text variant="p2">
                缴费总计:<Text variant="h3">￥{convertPriceFromCentToYuan(order.payAmount)}</Text>
              </Text>
            </View>
            <OrderFacts
              facts={[
                ['订单编号：', numberOf(order), 'canBeCopied'],
                ['订单创建人：', order.orderName],
                ['订单时间：', parseTime(order.createTime) ?? ''],
                ['支付时间：', (order.payTime && parseTime(order.payTime)) || undefined],
              ]}
            />
            {isSchool && profit && <Shares profit={profit} />}
          </View>
        }
        contentContainerStyle={styles.page}
      />
      {status === orderStatus.unpaid && (
        <BottomBar>
          <OpenOrderButtons order={order} actions={actions} />
        </BottomBar>
      )}
      {reasonSheet}
    </>
  );
}

const Heading = ({ title }: { title: string }) => (
  <Text role="heading" variant="p2" color="gray300">
    {title}
  </Text>
);

const renderOpened = ({ item: { name, time } }: { item: Opened }) => (
  <View style={styles.opened}>
    <Text variant="p2">{name}</Text>
    {time !== '' && (
      <Text variant="p3" color="gray300">
        生效时间：{time}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  page: { padding: px(12), paddingBottom: px(24) },
  // The header, the list and the first part of the footer look like one card.
  part: { gap: px(8), padding: px(16), backgroundColor: '#fff' },
  top: { paddingBottom: 0, borderTopLeftRadius: px(12), borderTopRightRadius: px(12) },
  opened: { paddingTop: px(8), paddingHorizontal: px(16), backgroundColor: '#fff' },
  bottom: { borderBottomLeftRadius: px(12), borderBottomRightRadius: px(12) },
  rest: { gap: px(12) },
});
