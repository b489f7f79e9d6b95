import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckMark, toast } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { checkUnchanged } from './checkUnchanged';
import { PagedList } from './PagedList';
import { ReviewBar } from './ReviewBar';
import type { Pages } from './usePaging';
import { useReview } from './useReview';
import { useSelection } from './useSelection';

type Props<Row> = {
  request: Pages<Row>;
  idOf: (row: Row) => Id;
  /** The content under review: if it changes, the row loses its tick. */
  textOf: (row: Row) => unknown;
  /** Renders the card of a row, which opens the row when it is tapped. */
  renderCard: (row: Row) => ReactNode;
  /** What the dialogs call the rows: "通知". */
  kind: string;
  /** `status`: 1 pass, 2 reject, with the reason in `remark`. */
  decide: (ids: Id[], status: 1 | 2, remark: string) => Promise<unknown>;
  success: string;
  /** Whether a rejection asks for a reason, which the author can read. */
  hasReason?: boolean;
};

/** A list of cards under review: the ticked ones are passed or rejected together. */
export function ReviewList<Row extends { title?: string }>(props: Props<Row>) {
  const { request, idOf, textOf, renderCard, kind, decide, success, hasReason = true } = props;
  const tickOf = (row: Row) => JSON.stringify([idOf(row), textOf(row)]);
  const choice = useSelection(request.data.map(tickOf));
  const ticked = useRef(choice.chosen);
  useLayoutEffect(() => {
    ticked.current = choice.chosen;
  });
  const decideUnchanged: Parameters<typeof useReview>[0] = async (...decision) => {
    const shown = new Map(request.data.map((row) => [tickOf(row), row]));
    const chosen = ticked.current.flatMap((tick) => shown.get(tick) ?? []);
    const reload = async () => {
      const latest = await request.refresh();
      const byId = new Map(latest?.map((row) => [idOf(row), row]));
      // A row that has disappeared was decided on by a colleague: it is still sent, and the platform refuses it.
      return latest && chosen.map((row) => byId.get(idOf(row)) ?? row);
    };
    await checkUnchanged({ data: chosen, reload }, (rows) => rows.map(tickOf));
    return decide(chosen.map(idOf), ...decision);
  };
  const review = useReview(decideUnchanged, { success, next: choice.clear });
  const { closeDialog } = review;
  const hasChosen = choice.chosen.length > 0;
  useEffect(() => {
    if (!hasChosen) closeDialog();
  }, [hasChosen, closeDialog]);
  const withChosen = (ask: () => void) => () => (hasChosen ? ask() : toast.middle(`请选择需要审核的${kind}`));

  return (
    <View style={{ flex: 1 }}>
      <PagedList
        // `reload` would keep only the first page, and drop the ticked rows below it.
        request={{ ...request, reload: request.refresh }}
        keyExtractor={(row) => String(idOf(row))}
        renderItem={({ item }) => (
          <View style={styles.row}>
            <CheckMark
              aria-label={item.title}
              isChecked={choice.chosen.includes(tickOf(item))}
              onPress={() => choice.toggle(tickOf(item))}
            />
            <View style={{ flex: 1 }}>{renderCard(item)}</View>
          </View>
        )}
        contentContainerStyle={styles.cards}
      />
      {request.data.length > 0 && (
        <ReviewBar
          choice={choice}
          isBusy={review.isBusy}
          onPass={withChosen(() => review.pass(`确定审核通过已选择的${kind}？`))}
          onReject={withChosen(() =>
            hasReason ? review.reject() : review.rejectWithoutReason(`确定审核不通过已选择的${kind}？`),
          )}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { flexGrow: 1, padding: px(16) },
  row: { flexDirection: 'row', alignItems: 'center', gap: px(12) },
});
