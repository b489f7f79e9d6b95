/*
 * Keeps the chosen column by key and derives its index from `tabs` on each render. Taps on the bar
 * and changes from the tab view both go through `change`, which also closes one reading time and
 * starts the next. Landscape columns get their own component.
 */
import { useState } from 'react';
import { ColumnItem } from '#/screens/discover/feed/ColumnItem';
import { FeedTabs } from '#/screens/discover/feed/FeedTabs';
import { Analytics } from '#/services/analytics/Analytics';
import type { Id } from '#/services/serviceAddresses';
import { isTeacher } from '#/utils/build';
import { HorizontalColumnItem } from './HorizontalColumnItem';
import { TabBarCustom } from './TabBarCustom';

export type ColumnTab = { key: string; title: string; id: Id; isLandscape?: number };

type Props = { tabs: readonly ColumnTab[]; coinEnabled: boolean; hasBackButton: boolean };

/** What analytics calls the reading of one column. The home screen starts the first timer. */
export const COLUMN_VIEW = isTeacher ? 'resource_XPage_view' : 'Find_Xpage_view';

/** The columns of the home screen. Reports how long each one is read. */
export function Columns({ tabs, ...barProps }: Props) {
  const { coinEnabled } = barProps;
  const [chosen, setChosen] = useState<string>();
  // findIndex gives -1 before the first choice, or when the chosen key is no longer in `tabs`;
  // both fall back to the first column.
  const index = Math.max(
    tabs.findIndex(({ key }) => key === chosen),
    0,
  );
  const change = (key?: string) => {
    // A repeated report of the current column must not split its reading time in two.
    if (!key || key === tabs[index]?.key) return;
    setChosen(key);
    // `index` still belongs to this render, so the title is that of the column being left, even
    // after setChosen.
    Analytics.trackTimerEnd(COLUMN_VIEW, { Content_type: tabs[index]?.title });
    Analytics.trackTimerStart(COLUMN_VIEW);
  };
  return (
    <FeedTabs
      tabs={tabs}
      index={index}
      onChange={change}
      bar={<TabBarCustom routes={tabs} indexTab={index} onPressTab={(tab) => change(tabs[tab]?.key)} {...barProps} />}
      renderColumn={({ id, title, isLandscape }) =>
        isLandscape === 1 ? (
          <HorizontalColumnItem navId={id} coinEnabled={coinEnabled} />
        ) : (
          <ColumnItem navId={id} navName={title} coinEnabled={coinEnabled} />
        )
      }
    />
  );
}
