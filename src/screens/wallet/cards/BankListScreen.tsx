import { Button } from '#/components/controls/Button';
import type { ScreenProps } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { actionSheet, TabView } from '#/kit';
import { accountTypes } from '#/screens/wallet/accountTypes';
import { themeColors } from '#/theme';
import { BankList } from './BankList';

/** The cards that money can be withdrawn to. */
export function BankListScreen({ navigation }: ScreenProps<'WalletStack'>) {
  const add = () =>
    actionSheet({
      entries: accountTypes.map(({ key, title }) => ({
        text: title,
        onPress: () => navigation.navigate('AccountScreen', { type: Number(key) }),
      })),
    });
  return (
    <Container backgroundColor={themeColors.gray50}>
      <TabView routes={accountTypes} renderScene={({ key }) => <BankList type={Number(key)} />} />
      <BottomBar>
        <Button title="添加银行卡" onPress={add} />
      </BottomBar>
    </Container>
  );
}
