import { useEffect, useEffectEvent, useState } from 'react';
import { push } from '#/components/navigation/navigate';
import type { ScreenProps } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { Button } from '#/kit';
import { type AddressRecord, getAddressList } from '#/screens/common/requests';
import type { Id } from '#/services/serviceAddresses';
import { AddressItem } from './AddressItem';

type Params = {
  /** The address that the caller uses now. */
  id: Id;
  /** Called when the user chooses an address, and after each load with the current address, or undefined if it was deleted. */
  callback: (address?: AddressRecord) => void;
};

/** The delivery addresses. Choosing one leaves the list open. */
export function AddressScreen({ route }: ScreenProps<'CommonStack', Params>) {
  const { id = '', callback } = route.params ?? {};
  const [current, setCurrent] = useState(id);
  const isCurrent = (address: AddressRecord) => String(address.id) === String(current);
  const list = useRequest(getAddressList, [{ page: 1, per_page: 50 }]);

  const isLoaded = !list.isLoading && !list.hasFailed;
  const reportCurrent = useEffectEvent(() => callback?.(list.data?.find(isCurrent)));
  useEffect(() => {
    if (isLoaded) reportCurrent();
  }, [isLoaded]);

  const handleCheck = (address: AddressRecord) => {
    setCurrent(address.id);
    callback?.(address);
  };
  const editAddress = (address?: AddressRecord) =>
    push('CommonStack', { screen: 'CreateEditAddress', params: { id: address?.id } });

  return (
    <Container>
      <PagedList
        request={list}
        emptyDataText="暂时没有相关数据"
        keyExtractor={(address) => String(address.id)}
        renderItem={({ item }) => (
          <AddressItem
            address={item}
            isCurrent={isCurrent(item)}
            onCheck={() => handleCheck(item)}
            onEdit={() => editAddress(item)}
          />
        )}
      />
      <BottomBar>
        <Button size="large" title="添加地址" onPress={() => editAddress()} />
      </BottomBar>
    </Container>
  );
}
