import type { Account } from './platform/index.ts';

export type { Account };

/** What the server tells the page before anything else runs. */
export type Boot = {
  world: { name: string; number: number; timeShift: number };
  accounts: Account[];
  account: Account;
  app: 'parent' | 'teacher';
  brand: 1 | 2;
  os: 'android' | 'ios';
  /** The settings that are fixed when the app's bundle loads. */
  settings: Record<string, string>;
};
