import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckMark, toast } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { checkSeen } from './checkSeen';
import { PagedList } from './PagedList';
import { ReviewBar } from './ReviewBar';
import { useChoice } from './useChoice';
import type { Pages } from './usePaging';
import { useReview } from './useReview';

type Props<Row> = {
  request: Pages<Row>;
  idOf: (row: Row) => Id;
  /** What is decided on: where it changes, a row loses its tick. */
  textOf: (row: Row) => unknown;
  /** A tap on it opens one. */
  renderCard: (row: Row) => ReactNode;
  /** What the rows are, in a question: "通知". */
  kind: string;
  /** `status`: 1 pass, 2 reject, with the reason in `remark`. */
  decide: (ids: Id[], status: 1 | 2, remark: string) => Promise<unknown>;
  success: string;
  /** Whether the writer is told why theirs was rejected. */
  hasReason?: boolean;
};

/** Cards that wait for a review: those that are ticked are passed or rejected together. */
export function ReviewList<Row extends { title?: string }>(props: Props<Row>) {
  const { request, idOf, textOf, renderCard, kind, decide, success, hasReason = true } = props;
  const tickOf = (row: Row) => JSON.stringify([idOf(row), textOf(row)]);
  const choice = useChoice(request.data.map(tickOf));
  const ticked = useRef(choice.chosen);
  useLayoutEffect(() => {
    ticked.current = choice.chosen;
  });
  const decideAsSeen: Parameters<typeof useReview>[0] = async (...decision) => {
    const shown = new Map(request.data.map((row) => [tickOf(row), row]));
    const chosen = ticked.current.flatMap((tick) => shown.get(tick) ?? []);
    const reload = async () => {
      const latest = await request.refresh();
      const byId = new Map(latest?.map((row) => [idOf(row), row]));
      // Those on which colleagues have decided are the platform's to refuse.
      return latest && chosen.map((row) => byId.get(idOf(row)) ?? row);
    };
    await checkSeen({ data: chosen, reload }, (rows) => rows.map(tickOf));
    return decide(chosen.map(idOf), ...decision);
  };
  const review = useReview(decideAsSeen, { success, next: choice.clear });
  const { takeBack } = review;
  const hasChosen = choice.chosen.length > 0;
  useEffect(() => {
    if (!hasChosen) takeBack();
  }, [hasChosen, takeBack]);
  const withChosen = (ask: () => void) => () => (hasChosen ? ask() : toast.middle(`请选择需要审核的${kind}`));

  return (
    <View style={{ flex: 1 }}>
      <PagedList
        // Ticked rows further down would go with their pages.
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
