import { persistedStore } from './persistedStore';

type WalletState = {
  /** The pictures of the letter of authorisation uploaded last. Each withdrawal to a personal card needs it. */
  entrustedLetter: readonly string[];
  setEntrustedLetter(pictures: readonly string[]): void;
};

export const walletStorage = persistedStore<WalletState>('app-walletStore', (keep) => ({
  entrustedLetter: [],
  setEntrustedLetter: (entrustedLetter) => void keep({ entrustedLetter }),
}));
