import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { useSelection } from '#/components/requests/useSelection';
import { Button, CheckMark, toast } from '#/kit';
import { doseStatus } from '#/screens/medicine/doseStatus';
import { creatorRoles, getMedicineListTypeApi } from '#/screens/medicine/requests';
import { px, themeColors } from '#/theme';
import { ItemRow } from './ItemRow';
import { tickOf } from './tickOf';
import { useBatchReview } from './useBatchReview';

type Params = {
  /** The status of the registrations: 1 to accept or refuse those of parents, 2 to record that they were given. */
  tabIndex: number;
  /** The ids of the classes, joined by ","; empty for the whole school. */
  curClassId: string;
};

/** Handles several registrations at once. */
export function BatchHandleScreen({ route, navigation }: ScreenProps<'MedicineStack', Params>) {
  const { tabIndex: status = doseStatus.waiting, curClassId } = route.params ?? {};
  const isReview = status === doseStatus.waiting;
  const classIds = curClassId || undefined;
  const list = usePaging(
    getMedicineListTypeApi,
    ({ page: pageNumber, pageSize }) => [{ pageNumber, pageSize, status, classIds }],
    { pageSize: 100, isShrinking: true },
  );
  const rows = isReview ? list.data.filter(({ userRole }) => Number(userRole) === creatorRoles.parent) : list.data;
  useLoadFirstRows(rows.length, list);

  const choice = useSelection(rows.map(tickOf));
  const chosen = rows.filter((dose) => choice.chosen.includes(tickOf(dose)));
  const review = useBatchReview(chosen, list.refresh, choice.clear);
  const ifAnyChosen = (action: () => void) => () => (chosen.length > 0 ? action() : toast.middle('需选中服药单～'));
  const openRecordForm = () =>
    navigation.navigate('BatchFinishScreen', {
      studentNameArr: chosen.map(({ name }) => name),
      reviewIdArr: chosen.map(({ id }) => id),
    });

  return (
    <Container backgroundColor={themeColors.gray50}>
      {rows.length > 0 && (
        <View style={styles.head}>
          <CheckMark label="全选" isChecked={choice.isAll} onPress={choice.toggleAll} />
        </View>
      )}
      <PagedList
        // `refresh` keeps all loaded pages; `reload` would keep only the first, and drop ticked rows on the others.
        request={{ ...list, reload: list.refresh }}
        data={rows}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <ItemRow dose={item} isChecked={choice.chosen.includes(tickOf(item))} toggle={choice.toggle} />
        )}
        emptyDataText="暂时没有相关数据"
        contentContainerStyle={styles.list}
      />
      {rows.length > 0 && (
        <BottomBar>
          {isReview && (
            <Button
              size="large"
              type="secondary"
              title="拒绝"
              loading={review.isBusy}
              onPress={ifAnyChosen(review.refuse)}
            />
          )}
          {isReview ? (
            <Button size="large" title="同意" loading={review.isBusy} onPress={ifAnyChosen(review.accept)} />
          ) : (
            <Button size="large" title="批量提交服药单" onPress={ifAnyChosen(openRecordForm)} />
          )}
        </BottomBar>
      )}
    </Container>
  );
}

/** If all loaded rows are filtered out, loads further pages until there is a row to show, or no more pages. */
function useLoadFirstRows(rowCount: number, { hasMore, isLoading, hasFailed, loadMore }: ReturnType<typeof usePaging>) {
  const needsMore = rowCount === 0 && hasMore && !isLoading && !hasFailed;
  const loadNextPage = useEffectEvent(loadMore);
  useEffect(() => {
    if (needsMore) loadNextPage();
  }, [needsMore]);
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: px(24), paddingVertical: px(12), backgroundColor: '#fff' },
  list: { flexGrow: 1, padding: px(12) },
});
