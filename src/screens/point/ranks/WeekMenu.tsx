import { LocationIndex } from '#/components/controls/anchoredMenu/LocationIndex';
import { ChoiceChip } from '#/components/controls/ChoiceChip';

/** 0 is this week, -1 the last. */
export type Week = 0 | -1;

/** Says which week is shown; a small menu below it offers the other one. */
export function WeekMenu({ week, onChoose }: { week: Week; onChoose: (week: Week) => void }) {
  const shown = week === 0 ? '本周排行' : '上周排行';
  const other = week === 0 ? ({ name: '上一周', week: -1 } as const) : ({ name: '本周', week: 0 } as const);
  return (
    <LocationIndex content={shown} menuList={[other]} onPress={(chosen) => onChoose(chosen.week)} isAtRight>
      <ChoiceChip text={shown} />
    </LocationIndex>
  );
}
