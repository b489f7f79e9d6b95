import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import type { Navigation } from '#/components/navigation/routes';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { aroundCards, OrderCard } from '#/screens/tavrelBaby/OrderCard';
import { getParentOrderList, type ParentOrderRow } from '#/screens/tavrelBaby/requests/parentOrders';
import { px } from '#/theme';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { OpenOrderButtons } from './OpenOrderButtons';
import { numberOf, orderStatus } from './parentOrder';
import { type OrderActions, useOpenOrders } from './useOpenOrders';

/** A parent's orders in one state. */
export function ParentOrderList({ status }: { status: number }) {
  const list = usePaging(getParentOrderList, ({ page, pageSize }) => [{ page, perPage: pageSize, status }], {
    pageSize: 20,
  });
  const { actions, reasonSheet } = useOpenOrders();
  return (
    <>
      <PagedList
        request={list}
        keyExtractor={({ orderId }) => String(orderId)}
        renderItem={({ item }) => <RenderRow rowData={item} actions={actions} />}
        emptyDataText="暂无订单哦～"
        initialNumToRender={20}
        contentContainerStyle={aroundCards}
      />
      {reasonSheet}
    </>
  );
}

function RenderRow({ rowData, actions }: { rowData: ParentOrderRow; actions: OrderActions }) {
  const { orderId, unionOrderNo, typeName, payAmount, status } = rowData;
  const navigation = useNavigation<Navigation<'TavrelStack'>>();
  return (
    <OrderCard
      orderNo={numberOf(rowData)}
      icon={commonImages.parentOrderServesNameIcon}
      title={typeName}
      amount={convertPriceFromCentToYuan(payAmount)}
      onPress={() => navigation.push('VideoServiceOrderDetailScreen', { orderId, unionOrderNo })}
    >
      {actions.statusNow(orderId, status) === orderStatus.unpaid && (
        <View style={styles.buttons}>
          <OpenOrderButtons order={rowData} actions={actions} />
        </View>
      )}
    </OrderCard>
  );
}

const styles = StyleSheet.create({ buttons: { padding: px(16), paddingTop: 0 } });
