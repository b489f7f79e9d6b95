import type { Entry } from './platform/feature.ts';
import type { Account } from './platform/index.ts';

export type { Account };

declare global {
  interface Window {
    boot: Boot;
  }
}

/** What the server tells the page before anything else runs. */
export type Boot = {
  world: { name: string; number: number; timeShift: number };
  accounts: Account[];
  account: Account;
  app: 'parent' | 'teacher';
  /** The entries on the host's home. */
  home: Entry[];
  brand: 1 | 2;
  os: 'android' | 'ios';
  /** How many minutes the phone's own clock is ahead of the world's. */
  ahead: number;
  /** The settings that are fixed when the app's bundle loads. */
  settings: Record<string, string>;
};
