import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { getColumns, type NavColumn } from '#/screens/discover/requests';
import type { Opening } from '#/screens/discover/useOpenPage';
import { Categories } from './Categories';
import { Groups } from './Groups';
import { SearchLine } from './SearchLine';

/** The library: all columns of the feed as a tree. */
export function CategoriesScreen({ route }: ScreenProps<'DiscoverStack', Opening>) {
  const coinEnabled = route.params?.coinEnabled === '1';
  const request = useRequest(getColumns, []);
  return (
    <Container>
      <SearchLine coinEnabled={coinEnabled} />
      <Loaded request={request}>{({ list }) => <Tree columns={list} coinEnabled={coinEnabled} />}</Loaded>
    </Container>
  );
}

function Tree({ columns, coinEnabled }: { columns: readonly NavColumn[]; coinEnabled: boolean }) {
  const [chosen, setChosen] = useState(columns[0]?.children?.[0]?.navId);
  const group = columns.flatMap(({ children }) => children ?? []).find(({ navId }) => navId === chosen);
  return (
    <View style={styles.tree}>
      <Groups columns={columns} chosen={chosen} onChoose={setChosen} />
      <Categories key={chosen} group={group} coinEnabled={coinEnabled} />
    </View>
  );
}

const styles = StyleSheet.create({ tree: { flex: 1, flexDirection: 'row' } });
