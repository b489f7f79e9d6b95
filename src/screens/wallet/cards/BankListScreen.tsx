import { Button } from '#/components/controls/Button';
import type { ScreenProps } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { actionSheet, TabView } from '#/kit';
import { themeColors } from '#/theme';
import { BankList } from './BankList';

const kinds = [
  { key: '1', title: '个人账户' },
  { key: '2', title: '对公账户' },
];

/** The cards that money can be withdrawn to. */
export function BankListScreen({ navigation }: ScreenProps<'WalletStack'>) {
  const add = () =>
    actionSheet({
      entries: kinds.map(({ key, title }) => ({
        text: title,
        onPress: () => navigation.navigate('AccountScreen', { type: Number(key) }),
      })),
    });
  return (
    <Container backgroundColor={themeColors.gray50}>
      <TabView routes={kinds} renderScene={({ key }) => <BankList type={Number(key)} />} />
      <BottomBar>
        <Button title="添加银行卡" onPress={add} />
      </BottomBar>
    </Container>
  );
}
