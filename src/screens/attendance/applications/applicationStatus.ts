/** The two kinds of applications. */
export const kinds = { leave: 1, fillCard: 2 };

/** `listColor`: the colour in lists, where it can differ from the one on the application's own page. */
const state = (text: string, color: string, listColor = color) => ({ text, color, listColor });

const pending = state('待审核', '#FFB24F');
const passed = state('已通过', '#17C5A7', '#4E78FF');
const refused = state('不通过', '#FF7373');
const withdrawn = state('已撤销', '#7D7D7D');

// Indexed by the platform's status code. "Refused" and "withdrawn" have swapped codes in the two lists.
const leaveStatuses = [pending, passed, refused, withdrawn, state('已销假', '#7D7D7D')];
const fillCardStatuses = [pending, passed, withdrawn, refused, state('已过期', '#7D7D7D', '#FF7373')];

/** The text and the colours of an application's status; undefined for an unknown code. */
export const statusOf = (kind: number, status: number) =>
  (kind === kinds.fillCard ? fillCardStatuses : leaveStatuses)[status];
