import { FlatList, RefreshControl, StyleSheet } from 'react-native';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Empty } from '#/kit';
import { getExportRecords } from '#/services/requests/member';
import { px, themeColors } from '#/theme';
import { ExportRecord } from './ExportRecord';

/** The exports of a child's photos, with their files. */
export function ExportLogScreen() {
  const records = useRequest(getExportRecords, []);
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={records} failure="获取导出记录失败">
        {(list) => (
          <FlatList
            data={list}
            keyExtractor={({ recordId }) => String(recordId)}
            renderItem={({ item }) => <ExportRecord record={item} />}
            ListEmptyComponent={<Empty emptyText="暂无导出记录" />}
            refreshControl={<RefreshControl refreshing={records.isLoading} onRefresh={() => void records.reload()} />}
            contentContainerStyle={styles.list}
          />
        )}
      </Loaded>
    </Container>
  );
}

const styles = StyleSheet.create({ list: { flexGrow: 1, gap: px(12), padding: px(16) } });
