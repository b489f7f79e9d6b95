import { CORPORATE, PERSONAL } from '#/screens/wallet/accountTypes';
import { readRecord } from '#/utils/readRecord';

/** The documents of a withdrawal, as URLs. */
export type WithdrawalAttachments = {
  /** The printed slip. */
  withdrawal: readonly string[];
  /** The invoices, for a withdrawal to a corporate card. */
  bill: readonly string[];
  /** The letter that allows somebody else to receive the money, for a withdrawal to a personal card. */
  entrustedLetter: readonly string[];
};

export type Kind = keyof WithdrawalAttachments;

/** Reads the URLs of one kind of documents. Anything but a list of texts counts as none. */
const addresses = (value: unknown) =>
  Array.isArray(value) ? value.filter((each): each is string => typeof each === 'string') : [];

/** Texts of the platform that mean "no documents". */
const nothing = ['{}', '[]', 'null'];

/** Returns the saved documents, which are final, or undefined if there are none yet. */
export function savedAttachments(text: string | undefined): WithdrawalAttachments | undefined {
  if (!text || nothing.includes(text)) return undefined;
  // A text that can't be parsed counts as saved: it may stand for documents, which must not be replaced.
  const stored = readRecord(text);
  return {
    withdrawal: addresses(stored?.withdrawal),
    bill: addresses(stored?.bill),
    entrustedLetter: addresses(stored?.entrustedLetter),
  };
}

/** The documents that a withdrawal to a card of this type needs. */
export const kindsFor = (type: number | undefined): Kind[] => [
  'withdrawal',
  ...(type === CORPORATE ? (['bill'] as const) : []),
  ...(type === PERSONAL ? (['entrustedLetter'] as const) : []),
];

/** The text to send. Documents of kinds that the page doesn't show are left out. */
export const attachmentsToSend = (documents: WithdrawalAttachments, kinds: readonly Kind[]) => {
  const shown = (kind: Kind) => (kinds.includes(kind) ? documents[kind] : []);
  return JSON.stringify({
    withdrawal: shown('withdrawal'),
    bill: shown('bill'),
    entrustedLetter: shown('entrustedLetter'),
  });
};
