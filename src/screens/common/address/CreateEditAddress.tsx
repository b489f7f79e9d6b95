import { View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { Button, FormItem, KeyboardScrollView, ListSection, Switch, sheets, TextItem } from '#/kit';
import { createAddress, delAddress, getAddressDetail, updateAddress } from '#/screens/common/requests';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { Area } from './Area';
import { addressFields, areaFields, checkAddress, emptyAddress, mobileDigits } from './addressForm';

/** Without an id, the screen creates a new address. */
type Params = { id: Id };

export function CreateEditAddress({ route }: ScreenProps<'CommonStack', Params>) {
  const { id } = route.params ?? {};
  const { record, form, change, text, submit, problems, isBusy } = useRecordForm({
    empty: emptyAddress,
    record: id ? { question: getAddressDetail, args: [{}, id], read: addressFields } : undefined,
    check: checkAddress,
    save: (fields) => (id ? updateAddress(fields, id) : createAddress(fields)),
    unsaved: '地址尚未保存',
    success: id ? '修改成功' : '添加成功',
    closes: true,
  });
  const removal = useAction((stored: Id) => delAddress({ id: stored }), {
    confirms: { title: '提示', content: '确认需要删除该地址?' },
    success: '删除成功',
    closes: true,
  });
  useHeaderButton(id && record.data ? '删除' : undefined, () => id && removal.run(id));
  useTitle(id ? '编辑收货地址' : undefined);

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={record}>
        {() => (
          <KeyboardScrollView>
            <ListSection>
              <TextItem title="姓名" {...text('name')} placeholder="收货人姓名（必填）" maxLength={20} />
              <TextItem
                title="电话"
                problem={problems.mobile}
                value={form.mobile}
                onChangeText={(text) => change({ mobile: mobileDigits(text) })}
                placeholder="收货人手机号（必填）"
                keyboardType="number-pad"
              />
              <FormItem
                title="地区"
                problem={problems.area}
                value={form.area}
                placeholder="选择省/市/区（必填）"
                onPress={() => sheets.show('area')}
              />
              <TextItem title="详细地址" isWrapped {...text('address')} placeholder="街道门牌、楼层房间号（必填）" />
              <TextItem
                title="邮政编码"
                value={String(form.zip_code)}
                onChangeText={(zip_code) => change({ zip_code })}
                placeholder="邮政编码（选填）"
              />
              <FormItem title="设为默认地址">
                <Switch value={form.is_default === 1} onChange={(isOn) => change({ is_default: isOn ? 1 : 0 })} />
              </FormItem>
            </ListSection>
            <View style={{ marginTop: px(24), marginHorizontal: px(12) }}>
              <Button size="large" title="保存" loading={isBusy} onPress={submit} />
            </View>
          </KeyboardScrollView>
        )}
      </Loaded>
      <Area getArea={(path) => change(areaFields(path))} />
    </Container>
  );
}
