/** What a list screen is doing; the screen owns it, `RefreshListView` shows it. */
export const RefreshState = {
  /** Rows are shown and more may follow. */
  Idle: 0,
  /** The first load, or its retry. */
  FirstRefreshing: 1,
  /** A reload after a pull. */
  HeaderRefreshing: 2,
  /** The next page is loading. */
  FooterRefreshing: 3,
  NoMoreData: 4,
  Failure: 5,
  /** The first page came back empty. */
  EmptyData: 6,
} as const;

export type RefreshState = (typeof RefreshState)[keyof typeof RefreshState];
