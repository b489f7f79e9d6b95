import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { push } from '#/components/navigation/navigate';
import type { Navigation } from '#/components/navigation/routes';
import { Facts } from '#/components/page/Facts';
import { useAction } from '#/components/requests/useAction';
import { Button, Card } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';
import { getSchoolConfig, SchoolConfigCode } from '#/services/requests/school';
import { px } from '#/theme';
import { dayOf, parseTime } from '#/utils/dates';
import { EndTag } from './EndTag';
import type { ContractKind, ContractRecord } from './requests';

type Props = { rowData: ContractRecord; serviceType: ContractKind };

/** A contract, with buttons to open its order and to view or sign it. */
export function RenderRow({ rowData, serviceType }: Props) {
  const { contractId, orderId, instName, startTime, endTime, createTime, status } = rowData;
  const navigation = useNavigation<Navigation<'ContractStack'>>();
  const isOfService = serviceType === 1;

  const showOrder = () => {
    Analytics.track('contactbook_covers_click');
    push('TavrelStack', { screen: 'OrderDetailScreen', params: { orderId, serviceType } });
  };
  const signing = useAction(() => getSchoolConfig({ code: SchoolConfigCode.freeAccess }), {
    opens({ value }) {
      const params = { orderId, type: 2, isFree: value === '1', contractType: isOfService ? 1 : 2 };
      push('TavrelStack', { screen: 'SignContract', params });
    },
  });

  return (
    <Card style={styles.card}>
      {isOfService && <EndTag endTime={endTime} />}
      <Facts
        facts={[
          ['学校：', instName],
          isOfService
            ? ['合同时间：', `${dayOf(startTime) ?? ''}~${dayOf(endTime) ?? ''}`]
            : ['创建时间：', parseTime(createTime) ?? ''],
        ]}
      />
      <View style={styles.buttons}>
        <Button type="secondary" title="查看订单" onPress={showOrder} />
        {status === 1 ? (
          <Button title="查看合同" onPress={() => navigation.push('ContractDetailScreen', { id: contractId })} />
        ) : (
          <Button key="sign" title="签署合同" loading={signing.isBusy} onPress={signing.run} />
        )}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: px(12), marginBottom: px(12), paddingTop: px(24) },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: px(12) },
});
