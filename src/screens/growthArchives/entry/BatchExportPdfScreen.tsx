/*
 * Lets the user select archives of a class and requests their export as PDFs. The rows come from
 * `useClassArchives`, and `useSelection` keeps the selected ids, which the check marks, the bar at
 * the bottom and the export share. The button sends those ids in a single request.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { SelectAllBar } from '#/components/page/SelectAllBar';
import { Loaded } from '#/components/requests/Loaded';
import { PagedList } from '#/components/requests/PagedList';
import { useAction } from '#/components/requests/useAction';
import { useSelection } from '#/components/requests/useSelection';
import { Button, CheckMark, Pressable, toast } from '#/kit';
import { batchExportPdf } from '#/screens/growthArchives/requests/archives';
import { px } from '#/theme';
import { isEmpty } from '#/utils/isEmpty';
import { StudentArchiveSummary } from './StudentArchiveSummary';
import { type ClassParams, useClassArchives } from './useClassArchives';

/** Hands archives of a class to the service that makes PDFs of them. */
export function BatchExportPdfScreen({ route }: ScreenProps<'GrowthArchivesStack', ClassParams>) {
  // The list of archives uses the same hook and passes its own route parameters on to this screen,
  // so both work on the same class.
  const { semesters, className, archives, rows, lowestPage, openAlbum } = useClassArchives(route.params);
  // The selection consists of ids, not of row objects, and "select all" refers to the ids in
  // `rows`.
  const { chosen, isAll, toggle, toggleAll } = useSelection(rows.map(({ archivesId }) => archivesId));
  // An empty name has to be replaced as well as a missing one, which `??` wouldn't do.
  useTitle(className || '成长档案');
  // The action resolves to a boolean instead of the answer itself. An answer of false or null
  // already fails the first test and doesn't reach `isEmpty`.
  const exporting = useAction(
    async () => {
      const answer = await batchExportPdf({ archivesIds: [...chosen] });
      return Boolean(answer) && !isEmpty(answer); // false or empty if the service hasn't accepted the job
    },
    { success: '导出成功' },
  );
  // An empty selection stops here with a message, so this button doesn't send a request with an
  // empty list of ids.
  const send = () => (chosen.length > 0 ? void exporting.run() : toast.middle('请至少选择一份档案'));

  // Selecting happens through the check mark, and the album opens only on a long press on the rest
  // of the row. The bar receives false as its count when nothing is selected, instead of a text
  // that says 0.
  return (
    <Container>
      <Loaded request={semesters.request}>
        {() => (
          <PagedList
            request={archives}
            data={rows}
            keyExtractor={({ archivesId }) => String(archivesId)}
            renderItem={({ item }) => (
              <View style={styles.row}>
                <CheckMark
                  aria-label={item.studentName}
                  isChecked={chosen.includes(item.archivesId)}
                  onPress={() => toggle(item.archivesId)}
                />
                <Pressable role="group" onLongPress={() => openAlbum(item)} style={styles.archive}>
                  <StudentArchiveSummary archive={item} lowestPage={lowestPage} />
                </Pressable>
              </View>
            )}
          />
        )}
      </Loaded>
      <SelectAllBar isAll={isAll} toggleAll={toggleAll} count={chosen.length > 0 && `已选${chosen.length}条`}>
        <Button title="导出" loading={exporting.isBusy} onPress={send} />
      </SelectAllBar>
    </Container>
  );
}

/**
 * `flex: 1` gives the archive the width left beside the check mark, so the long press works across
 * the rest of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px(12), paddingHorizontal: px(16) },
  archive: { flex: 1, paddingVertical: px(10) },
});
