import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { push } from '#/components/navigation/navigate';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { RefreshListView, RefreshState } from '#/components/requests/RefreshListView';
import { usePaging } from '#/components/requests/usePaging';
import { Button } from '#/kit';
import { type AddressRecord, getAddressList } from '#/services/requests/common';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { AddressItem } from './AddressItem';

type Params = {
  /** The address that the caller uses now. */
  id: Id;
  /** Gets the current choice afresh after each load, or nothing once it is gone, and each new choice at once. */
  callback: (address?: AddressRecord) => void;
};

/** The delivery addresses. Choosing one leaves the list open. */
export function AddressScreen({ route }: ScreenProps<'CommonStack', Params>) {
  const { id = '', callback } = route.params ?? {};
  const [current, setCurrent] = useState(id);
  const isCurrent = (address: AddressRecord) => String(address.id) === String(current);
  const list = usePaging({
    key: ['addressList'],
    load: async () => (await getAddressList({ page: 1, per_page: 50 })).data.data.data,
    pageSize: Number.POSITIVE_INFINITY, // the first page is all there is
  });

  const isLoaded = list.refreshState === RefreshState.NoMoreData || list.refreshState === RefreshState.EmptyData;
  const handOver = useEffectEvent(() => callback?.(list.data.find(isCurrent)));
  useEffect(() => {
    if (isLoaded) handOver();
  }, [isLoaded]);

  const handleCheck = (address: AddressRecord) => {
    setCurrent(address.id);
    callback?.(address);
  };
  const editAddress = (address?: AddressRecord) =>
    push('CommonStack', { screen: 'CreateEditAddress', params: { id: address?.id } });

  return (
    <Container>
      <RefreshListView
        {...list}
        keyExtractor={(address) => String(address.id)}
        renderItem={({ item }) => (
          <AddressItem
            address={item}
            isCurrent={isCurrent(item)}
            onCheck={() => handleCheck(item)}
            onEdit={() => editAddress(item)}
          />
        )}
        footerNoMoreDataText=""
      />
      <View style={{ padding: px(16) }}>
        <Button size="large" title="添加地址" onPress={() => editAddress()} />
      </View>
    </Container>
  );
}
