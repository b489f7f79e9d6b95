import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { PagedList } from '#/components/requests/PagedList';
import { mapped, useRequest } from '#/components/requests/useRequest';
import { Empty, Pressable } from '#/kit';
import { type BankCard, getBankList } from '#/screens/wallet/requests/bankCards';
import { deviceHeight, px } from '#/theme';
import { BankFace } from './BankFace';

/** The school's cards of one kind. */
export function BankList({ type }: Pick<BankCard, 'type'>) {
  const cards = mapped(useRequest(getBankList, []), (all) => all.filter((card) => card.type === type));
  return (
    <PagedList
      request={cards}
      keyExtractor={({ bankId }) => String(bankId)}
      renderItem={renderCard}
      contentContainerStyle={styles.list}
      empty={
        <View style={styles.empty}>
          <Empty emptyText="暂无银行卡" />
        </View>
      }
    />
  );
}

const renderCard = ({ item }: { item: BankCard }) => <CardTile card={item} />;

function CardTile({ card }: { card: BankCard }) {
  const navigation = useNavigation<Navigation<'WalletStack'>>();
  return (
    <Pressable onPress={() => navigation.navigate('BankDetailScreen', { id: card.bankId })}>
      <BankFace card={card} isTile />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, gap: px(12), padding: px(12) },
  empty: { height: deviceHeight / 2, justifyContent: 'center' },
});
