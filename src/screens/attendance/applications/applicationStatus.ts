/** The two kinds of applications. */
export const kinds = { leave: 1, fillCard: 2 };

/** Lists show some in another colour than the application's own page does. */
const state = (text: string, color: string, listColor = color) => ({ text, color, listColor });

const pending = state('待审核', '#FFB24F');
const passed = state('已通过', '#17C5A7', '#4E78FF');
const refused = state('不通过', '#FF7373');
const withdrawn = state('已撤销', '#7D7D7D');

// By their codes: refused and withdrawn are swapped.
const leaveStatuses = [pending, passed, refused, withdrawn, state('已销假', '#7D7D7D')];
const fillCardStatuses = [pending, passed, withdrawn, refused, state('已过期', '#7D7D7D', '#FF7373')];

/** What has become of an application; nothing for a code that we don't know. */
export const statusOf = (kind: number, status: number) =>
  (kind === kinds.fillCard ? fillCardStatuses : leaveStatuses)[status];
