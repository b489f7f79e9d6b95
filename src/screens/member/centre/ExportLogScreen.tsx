import { StyleSheet } from 'react-native';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { Empty } from '#/kit';
import { getExportRecords } from '#/screens/member/requests/benefits';
import { px, themeColors } from '#/theme';
import { ExportRecord } from './ExportRecord';

/** The exports of a child's photos, with their files. */
export function ExportLogScreen() {
  const records = useRequest(getExportRecords, []);
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={records} failure="获取导出记录失败">
        {() => (
          <PagedList
            request={records}
            keyExtractor={({ recordId }) => String(recordId)}
            renderItem={({ item }) => <ExportRecord record={item} />}
            empty={<Empty emptyText="暂无导出记录" />}
            contentContainerStyle={styles.list}
          />
        )}
      </Loaded>
    </Container>
  );
}

const styles = StyleSheet.create({ list: { flexGrow: 1, gap: px(12), padding: px(16) } });
