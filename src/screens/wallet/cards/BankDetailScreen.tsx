import { View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { actionSheet, ListSection, ScrollView } from '#/kit';
import { PERSONAL } from '#/screens/wallet/accountTypes';
import { RecordLine } from '#/screens/wallet/RecordLine';
import { delBank, getBankDetail } from '#/screens/wallet/requests/bankCards';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { BankFace } from './BankFace';

type Params = { id: Id };

/** One bank card, which can be edited or removed. */
export function BankDetailScreen({ route, navigation }: ScreenProps<'WalletStack', Params>) {
  const { id = '' } = route.params ?? {};
  const card = useRequest(getBankDetail, [{ bankId: id }]);
  const unbinding = useAction(() => delBank({ bankId: id }), {
    confirms: { title: '提示', content: '是否确解绑该银行卡？', confirmText: '确认' },
    success: '解绑成功',
    closes: true,
  });
  const offer = (type: number) =>
    actionSheet({
      entries: [
        { text: '解绑', onPress: unbinding.run },
        { text: '编辑', onPress: () => navigation.navigate('AccountScreen', { id, type }) },
      ],
    });
  useHeaderButton(card.data && '更多', () => card.data && offer(card.data.type), { icon: commonImages.moreIcon });

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={card}>
        {(card) => (
          <ScrollView contentContainerStyle={{ paddingBottom: px(24) }}>
            <View style={{ margin: px(12), marginBottom: 0 }}>
              <BankFace card={card} />
            </View>
            <ListSection title="银行卡信息">
              <RecordLine label="开户人姓名" value={card.userName} />
              <RecordLine label="开户行名称" value={card.bankName} />
              <RecordLine label="支行行号" value={card.interBankNo} />
              <RecordLine label="卡号" value={card.bankNo} />
            </ListSection>
            {card.type === PERSONAL && (
              <ListSection title="个税申报">
                <RecordLine label="手机号码" value={card.mobile} />
                <RecordLine label="身份证号" value={card.idCard} />
              </ListSection>
            )}
          </ScrollView>
        )}
      </Loaded>
    </Container>
  );
}
