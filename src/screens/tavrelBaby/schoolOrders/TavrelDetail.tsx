import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { shownStatus } from '#/components/payment/paymentStatus';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { Button, ScrollView } from '#/kit';
import { aroundFacts, OrderFacts } from '#/screens/tavrelBaby/OrderFacts';
import { OrderTitle } from '#/screens/tavrelBaby/OrderTitle';
import { getOrderDetail, type SchoolPackageOrder } from '#/screens/tavrelBaby/requests/schoolPackage';
import { getSchoolConfig, SchoolConfigCode } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { usePaymentStore } from '#/store/usePaymentStore';
import { openType, orderStatusFilter, payStatusFilter } from '#/utils/codeTables';
import { parseTime } from '#/utils/dates';
import { convertPriceFromCentToYuan } from '#/utils/money';

/** A camera package that the school has ordered. */
export function TavrelDetail({ orderId }: { orderId: Id }) {
  const detail = useRequest(getOrderDetail, [{ orderId }]);
  return <Loaded request={detail}>{(detail) => <PackageOrder detail={detail} />}</Loaded>;
}

function PackageOrder({ detail }: { detail: SchoolPackageOrder }) {
  const { order, instName, orderExtra } = detail;
  const orderCategoryName = order?.orderCategoryName ?? '';
  const examineTime = orderExtra?.examineTime ?? 0;
  const isArriving = usePaymentStore((payments) => payments.isArriving('schoolPackage', order?.orderId ?? ''));
  // An upgrade has no contract of its own: it changes the existing one.
  const hasContract = order?.payStatus === 1 && !orderCategoryName.includes('升级');
  return (
    <>
      <ScrollView contentContainerStyle={aroundFacts}>
        <OrderTitle title={orderCategoryName} />
        <OrderFacts
          facts={[
            ['学校名称：', instName ?? ''],
            ['开通套餐：', detail.package?.packageName ?? ''],
            ['开通年限：', `${(orderExtra?.activeMonths ?? 0) / 12}年`],
            ['合计金额：', `${convertPriceFromCentToYuan(order?.orderAmount)}元`],
            ['支付金额：', `${convertPriceFromCentToYuan(order?.payAmount)}元`],
          ]}
        />
        <OrderFacts
          facts={[
            ['开通模式：', openType(order?.chargeType)],
            ['订单编号：', order?.orderNo ?? '', 'canBeCopied'],
            ['订单创建时间：', parseTime(order?.createTime) ?? ''],
            ['订单支付时间：', parseTime(order?.payTime) ?? ''],
            ['订单审核时间：', examineTime > 0 ? (parseTime(examineTime) ?? '') : undefined],
            ['订单状态：', orderStatusFilter(order?.orderStatus ?? 0) ?? ''],
            ['支付状态：', payStatusFilter(shownStatus(order?.payStatus ?? 0, isArriving)) ?? ''],
          ]}
        />
      </ScrollView>
      {hasContract && <ContractBar detail={detail} orderId={order.orderId} />}
    </>
  );
}

type BarProps = { detail: SchoolPackageOrder; orderId: Id };

function ContractBar({ detail: { contractStatus, contractUrl }, orderId }: BarProps) {
  const navigation = useNavigation<Navigation<'TavrelStack'>>();
  const isSigned = contractStatus === 1;
  const opening = useAction(() => getSchoolConfig({ code: SchoolConfigCode.freeAccess }), {
    opens({ value }) {
      if (isSigned) navigation.navigate('SignContract', { contractUrl });
      else navigation.navigate('SignContract', { orderId, type: 2, contractType: 1, isFree: value === '1' });
    },
  });
  return (
    <BottomBar>
      <Button
        key={contractStatus}
        title={isSigned ? '查看合同' : '签署合同'}
        disabled={opening.isBusy}
        onPress={() => void opening.run()}
      />
    </BottomBar>
  );
}
