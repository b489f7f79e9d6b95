import { CORPORATE, PERSONAL } from '#/screens/wallet/accountTypes';
import { readRecord } from '#/utils/readRecord';

/** The papers that go with a withdrawal, by their addresses. */
export type WithdrawalAttachments = {
  /** The printed slip. */
  withdrawal: readonly string[];
  /** The invoices, where the money goes to a corporate card. */
  bill: readonly string[];
  /** The letter by which somebody else may receive it, where it goes to a personal card. */
  entrustedLetter: readonly string[];
};

export type Kind = keyof WithdrawalAttachments;

/** What stands behind a kind in the platform's text: anything but a list of addresses counts as none. */
const addresses = (value: unknown) =>
  Array.isArray(value) ? value.filter((each): each is string => typeof each === 'string') : [];

/** How a platform may write that there are none. */
const nothing = ['{}', '[]', 'null'];

/** The papers that were saved, which is final; nothing where there are none yet. */
export function savedAttachments(text: string | undefined): WithdrawalAttachments | undefined {
  if (!text || nothing.includes(text)) return undefined;
  // What can't be read may be somebody's papers all the same: they are not to be replaced.
  const stored = readRecord(text);
  return {
    withdrawal: addresses(stored?.withdrawal),
    bill: addresses(stored?.bill),
    entrustedLetter: addresses(stored?.entrustedLetter),
  };
}

/** The papers that a withdrawal to a card of this type needs. */
export const kindsFor = (type: number | undefined): Kind[] => [
  'withdrawal',
  ...(type === CORPORATE ? (['bill'] as const) : []),
  ...(type === PERSONAL ? (['entrustedLetter'] as const) : []),
];

/** What is sent: papers that the page doesn't show stay where they are. */
export const attachmentsToSend = (papers: WithdrawalAttachments, kinds: readonly Kind[]) => {
  const shown = (kind: Kind) => (kinds.includes(kind) ? papers[kind] : []);
  return JSON.stringify({
    withdrawal: shown('withdrawal'),
    bill: shown('bill'),
    entrustedLetter: shown('entrustedLetter'),
  });
};
