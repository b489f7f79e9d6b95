import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { Card, Tag, Text } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { isTeacher } from '#/utils/build';
import { apiGetEntrustList, type EntrustNote } from './requests';
import { writerOf } from './writer';

/** `id`: for teachers a class, for parents their child. */
export function NoteList({ id }: { id: Id }) {
  const list = usePaging(apiGetEntrustList, (page) => [{ ...page, id }], { pageSize: 30 });
  return (
    <PagedList
      request={list}
      keyExtractor={({ entrustId }) => String(entrustId)}
      renderItem={renderNote}
      emptyDataText="暂无数据"
      contentContainerStyle={{ flexGrow: 1, padding: px(16) }}
    />
  );
}

const renderNote = ({ item }: { item: EntrustNote }) => <NoteCard note={item} />;

function NoteCard({ note }: { note: EntrustNote }) {
  const navigation = useNavigation<Navigation<'EntrustStack'>>();
  return (
    <Card style={styles.card} onPress={() => navigation.navigate('DetailScreen', { id: note.entrustId })}>
      <View style={styles.head}>
        <Text variant="h2" numberOfLines={2} style={styles.writer}>
          {writerOf(note)}
        </Text>
        <Text variant="p4" color="gray300">
          {note.time}
        </Text>
      </View>
      <Text variant="p2" color="gray400" numberOfLines={1}>
        {isTeacher && '尊敬的老师：'}
        {note.content}
      </Text>
      {isTeacher && note.readStatus === 0 && <Tag text="未读" kind="danger" corner="right" />}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: px(12), paddingTop: px(20), gap: px(8) },
  head: { flexDirection: 'row', alignItems: 'center', gap: px(12) },
  writer: { flex: 1 },
});
