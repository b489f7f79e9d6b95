import { keptStore } from './keptStore';

type WalletState = {
  /** The pictures of the letter that was uploaded last: the next withdrawal to a personal card needs it again. */
  entrustedLetter: readonly string[];
  setEntrustedLetter(pictures: readonly string[]): void;
};

export const walletStorage = keptStore<WalletState>('app-walletStore', (keep) => ({
  entrustedLetter: [],
  setEntrustedLetter: (entrustedLetter) => void keep({ entrustedLetter }),
}));
