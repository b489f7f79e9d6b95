/*
 * Shows the archives of one class as a list whose rows open a child's album. `useClassArchives`
 * turns the route parameters into the semesters, the request for the archives and the rows. The
 * list is built only after the semesters have loaded, and it then follows the request for the
 * archives. Its header element combines the semesters, the settings, a sample album and the
 * average number of parents' records.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { PagedList } from '#/components/requests/PagedList';
import { Avatar, ListRow } from '#/kit';
import { openOperationGuide } from '#/screens/growthArchives/guides';
import { userStore } from '#/store/userStore';
import { px } from '#/theme';
import { FaceInputBar } from './FaceInputBar';
import { Figure } from './Figure';
import { ListHead } from './ListHead';
import { SampleAlbum } from './SampleAlbum';
import { StudentArchiveSummary } from './StudentArchiveSummary';
import { type ClassParams, useClassArchives } from './useClassArchives';

/** The archives of one class, a row for each child. */
export function ArchivesListScreen({ navigation, route }: ScreenProps<'GrowthArchivesStack', ClassParams>) {
  // `className` falls back to an empty string because both the title and `FaceInputBar` use it as
  // text.
  const { semesters, classId, className = '', archives, rows, lowestPage, openAlbum } = useClassArchives(route.params);
  // Both values are undefined until the archives have loaded. The figure below then gets no value
  // at all, whereas a loaded answer with a missing or negative average, such as -1, gives 0.
  const { cover, parentRecordNumAvg } = archives.data ?? {};
  const userRole = userStore((user) => user.userRole);
  useTitle(className);
  useHeaderButton('操作指南', () => openOperationGuide(userRole));

  const openSettings = () => navigation.navigate('ClassArchivesSettingScreen');
  // Passes on the same parameters, so that the export screen calls `useClassArchives` for the same
  // class. It is reached by a long press on the figure for the average.
  const openExport = () => navigation.navigate('BatchExportPdfScreen', route.params);

  // `FaceInputBar` is rendered only when there are rows, so a class without archives doesn't cause
  // its request for the children's faces.
  return (
    <Container>
      <Loaded request={semesters.request}>
        {() => (
          <PagedList
            request={archives}
            data={rows}
            keyExtractor={({ archivesId }) => String(archivesId)}
            _ListHeaderComponent={
              <>
                <ListHead semesters={semesters} settings={{ title: '班级档案设置', open: openSettings }}>
                  <View style={styles.overview}>
                    <SampleAlbum cover={cover} />
                    <Figure
                      value={archives.data && Math.max(0, parentRecordNumAvg ?? 0)}
                      unit="条"
                      name="家长平均记录数"
                      explanation="家长在档案内的平均记录条数"
                      onLongPress={openExport}
                    />
                  </View>
                </ListHead>
                {rows.length > 0 && <FaceInputBar classId={classId} className={className} />}
              </>
            }
            // The header has to cover the line above the first row.
            ListHeaderComponentStyle={{ zIndex: 1 }}
            renderItem={({ item }) => (
              <ListRow
                left={<Avatar uri={item.avatar} />}
                title={<StudentArchiveSummary archive={item} lowestPage={lowestPage} />}
                onPress={() => openAlbum(item)}
              />
            )}
          />
        )}
      </Loaded>
    </Container>
  );
}

const styles = StyleSheet.create({
  overview: { flexDirection: 'row', alignItems: 'center', gap: px(20) },
});
