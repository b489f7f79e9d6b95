import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { PayItem } from '#/components/payMethod/PayItem';
import { useTransferProof } from '#/components/payMethod/useTransferProof';
import { useWalletCheck } from '#/components/payMethod/useWalletCheck';
import { type GetWarning, noWarning } from '#/components/payment/usePayment';
import { Loaded } from '#/components/requests/Loaded';
import { type RequestState, useRequest } from '#/components/requests/useRequest';
import { Button, Card, ListRow, ListSection, ScrollView, toast } from '#/kit';
import { getProxyPackageList, getSchoolExpireTime } from '#/screens/tavrelBaby/requests/proxyOpen';
import { useOpeningTime } from '#/services/useToday';
import { px, themeColors } from '#/theme';
import { openedFor, payBy } from '#/utils/codeTables';
import { exceeds } from './duration';
import type { ProxyOpenSelection } from './lines';
import { confirmOpening, confirmWithout } from './questions';
import { useDuration } from './useDuration';
import { useProxyOrder } from './useProxyOrder';

type Params = {
  /** One of `openedFor`. */
  openType: number;
  selectData: ProxyOpenSelection[];
  getWarning: GetWarning;
};

/** Where staff choose how long to open the video service for the chosen people, and pay for it. */
export function ProxyOpenPayScreen({ route }: ScreenProps<'TavrelStack', Params>) {
  const { openType = openedFor.parents, selectData = [], getWarning = noWarning } = route.params ?? {};
  const packages = useRequest(getProxyPackageList, []);
  const { duration, isFree, ...choice } = useDuration(packages.data ?? []);
  // Free access ends with the school's own service, except for children.
  const endsWithSchool = isFree && openType !== openedFor.children;
  const school = useRequest(getSchoolExpireTime, []);
  const openedAt = useOpeningTime() / 1000;
  const pageRequest: RequestState<unknown> =
    endsWithSchool && packages.data && school.data === undefined ? school : packages;

  const [chosenMethod, choosePayMethod] = useState(payBy.weChat);
  const payMethod = isFree ? payBy.wallet : chosenMethod;
  const hasBalanceFor = useWalletCheck(!isFree && payMethod === payBy.wallet);
  const proof = useTransferProof({ missing: '请上传转账凭据!', unsaved: '转账凭据尚未提交' });
  const { order, isBusy } = useProxyOrder(getWarning);

  const open = async () => {
    if (!duration) return toast.middle('暂无可开通的套餐');
    const schoolEnd = school.data || openedAt;
    const isTooLong = (person: ProxyOpenSelection) => endsWithSchool && exceeds(person, duration, schoolEnd);
    const excluded = selectData.filter(isTooLong);
    if (excluded.length > 0 && !(await confirmWithout(excluded, schoolEnd))) return;
    const people = excluded.length > 0 ? selectData.filter((person) => !isTooLong(person)) : selectData;
    if (people.length === 0) return toast.middle('请返回选择符合条件的人员');

    const price = duration.price * people.length;
    const isTransfer = payMethod === payBy.transfer;
    if (isTransfer && !proof.isComplete()) return;
    if (!hasBalanceFor(price)) return;
    if (!(await confirmOpening(people, duration))) return;

    const { packageType, packageDuration, packageId } = duration;
    const list = people.map(({ parentId, studentId }) => ({ parentId, studentId }));
    const chargeType = { [openedFor.all]: 0, [openedFor.children]: 1 }[openType] ?? openType;
    const terms = { packageType, packageDuration, packageId, chargeType, payMethod, remark: '' };
    order({ list, ...terms, ...(isTransfer && { payMode: 1, payProofUrl: proof.addresses }) }, price);
  };

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={pageRequest}>
        {() => (
          <ScrollView>
            <ListSection>
              <ListRow title="套餐选择" value={choice.typeName} onPress={choice.chooseType} />
              {choice.isByMonth ? (
                <ListRow
                  title="选择月数"
                  value={duration?.name}
                  placeholder="暂无套餐"
                  onPress={duration && choice.chooseMonths}
                />
              ) : (
                <ListRow title="选择天数" value={choice.days} onPress={choice.chooseDays} />
              )}
            </ListSection>
            {!isFree && (
              <Card style={styles.payment}>
                <PayItem curPayAway={payMethod} choosePayAway={choosePayMethod} {...proof.fields} />
              </Card>
            )}
          </ScrollView>
        )}
      </Loaded>
      <BottomBar>
        <Button title="确认开通" loading={isBusy} disabled={pageRequest.data === undefined} onPress={open} />
      </BottomBar>
    </Container>
  );
}

const styles = StyleSheet.create({
  payment: { margin: px(12) },
});
