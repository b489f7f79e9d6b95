import { useEffectEvent, useLayoutEffect } from 'react';
import { Image, Keyboard, StyleSheet, View } from 'react-native';
import { commonImages } from '../../../assets/images/common';
import { Container } from '../../../components/Container';
import type { ScreenProps } from '../../../components/featureStack';
import { Loading } from '../../../components/Loading';
import { useAction } from '../../../components/useAction';
import { useRecordForm } from '../../../components/useRecordForm';
import { useTitle } from '../../../components/useTitle';
import { useUnsavedChanges } from '../../../components/useUnsavedChanges';
import {
  Button,
  confirm,
  ErrorBlock,
  FormItem,
  HeaderButton,
  KeyboardScrollView,
  ListSection,
  sheets,
  Switch,
  TextInput,
  useTheme,
} from '../../../kit';
import { onBackPressed } from '../../../services/host';
import { createAddress, delAddress, getAddressDetail, updateAddress } from '../../../services/requests/common';
import type { Id } from '../../../services/serviceAddresses';
import { px } from '../../../theme';
import { Area } from './Area';
import { addressFields, areaFields, checkAddress, emptyAddress, mobileDigits } from './addressForm';

/** Without an id it makes a new address. */
type Params = { id: Id };

export function CreateEditAddress({ route, navigation }: ScreenProps<Params>) {
  const { id } = route.params ?? {};
  const { colors } = useTheme();
  const close = () => onBackPressed(navigation);
  const { form, change, submit, problems, isRead, isBusy, isChanged } = useRecordForm({
    key: ['address', id],
    empty: emptyAddress,
    load: id ? async () => addressFields((await getAddressDetail({}, id)).data.data) : undefined,
    check: checkAddress,
    save: (fields) => (id ? updateAddress(fields, id) : createAddress(fields)),
    success: id ? '修改成功' : '添加成功',
    close,
  });
  return null;
}
