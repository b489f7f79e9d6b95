import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import type { RequestState } from '#/components/requests/useRequest';
import { Button, ListRow, SearchBar } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { TagList } from './TagList';

type Type = { id: Id; title: string };

type Props = {
  chosen: ComponentProps<typeof TagList>;
  types: RequestState<readonly Type[]>;
  onSearch: () => void;
  onOpen: (id: Id) => void;
  isBusy?: boolean;
  onConfirm: () => void;
};

/** The first page of a choice: the items chosen so far, the search, and types that each open a list. */
export const TypeList = ({ chosen, types, onSearch, onOpen, isBusy, onConfirm }: Props) => (
  <Container>
    <TagList {...chosen} />
    <SearchBar editable={false} onPress={onSearch} style={styles.search} />
    <PagedList
      request={types}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item: { id, title } }) => <ListRow title={title} onPress={() => onOpen(id)} />}
      emptyDataText="暂时没有相关数据"
      initialNumToRender={20}
    />
    <BottomBar>
      <Button size="large" title="确认" loading={isBusy} onPress={onConfirm} />
    </BottomBar>
  </Container>
);

const styles = StyleSheet.create({ search: { marginVertical: px(8), marginHorizontal: px(16) } });
