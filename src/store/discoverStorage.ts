import { today } from '#/services/useToday';
import { isTeacher } from '#/utils/build';
import { type AdAccount, getDiscoverAdAccountKey } from './adAccount';
import { keptStore } from './keptStore';

/** Where and how often ads stand in one column of the feed. */
export type DiscoverAdPolicy = {
  navId: string;
  /** Ads that the column may still place today. */
  dailyTimes: number;
  sessionLimit: number;
  /** The item after which the first ad goes, and the items between two ads. */
  firstIndex: number;
  interval: number;
  positionId: number;
  placementId?: string;
  sceneId?: string;
  policyVersion?: string;
};

type DiscoverState = {
  /** Oldest first. */
  searchHistoryList: string[];
  grade: number;
  /** The chooser of the first visit is still to be shown. */
  isFirstRender: boolean;

  /** The feed's ad rules hold for one account and one day. */
  adRulesOwner: string;
  adRulesDate: string;
  adRulesReady: boolean;
  /** Counts how often they were reset. */
  adRulesRevision: number;
  /** By the id of the column. */
  adColumnRules: Record<string, DiscoverAdPolicy>;
  /** The detail pages that may still show an ad today. */
  adContentCount: number;

  setHistoryData(keyword: string): void;
  clearHistoryData(): void;
  setGrade(grade: number): void;
  setFirstRender(isFirstRender: boolean): void;
  setAdRulesDate(adRulesDate: string): void;
  setAdContentCount(adContentCount: number): void;
  /** So many ads have been placed in a column: the day has that many fewer. */
  takeColumnAds(navId: string, count: number): void;
  /** Resets the ad rules when the account or the day has changed. */
  initAdRules(account: AdAccount): Promise<void>;
};

const HISTORY_LENGTH = 10;

/** The account and day of the latest `initAdRules`: it wins over earlier ones that still wait. */
let wanted = '';

/** What the discover feed keeps across launches. */
export const discoverStorage = keptStore<DiscoverState>('app-discoverStorage', (keep, get) => ({
  searchHistoryList: [],
  grade: 0,
  isFirstRender: !isTeacher,
  adRulesOwner: '',
  adRulesDate: '',
  adRulesReady: false,
  adRulesRevision: 0,
  adColumnRules: {},
  adContentCount: 0,

  // A full history gives up its newest keyword, not its oldest.
  setHistoryData: (keyword) =>
    keep(({ searchHistoryList }) => ({
      searchHistoryList: [...new Set([...searchHistoryList.slice(0, HISTORY_LENGTH - 1), keyword])],
    })),
  clearHistoryData: () => keep({ searchHistoryList: [] }),
  setGrade: (grade) => keep({ grade }),
  setFirstRender: (isFirstRender) => keep({ isFirstRender: isFirstRender && !isTeacher }),
  setAdRulesDate: (adRulesDate) => keep({ adRulesDate }),
  setAdContentCount: (adContentCount) => keep({ adContentCount }),
  takeColumnAds: (navId, count) =>
    keep(({ adColumnRules }) => {
      const rule = adColumnRules[navId];
      if (!rule) return {};
      return {
        adColumnRules: { ...adColumnRules, [navId]: { ...rule, dailyTimes: Math.max(rule.dailyTimes - count, 0) } },
      };
    }),

  async initAdRules(account) {
    const owner = getDiscoverAdAccountKey(account);
    const date = owner && getDiscoverAdRulesDate();
    const asked = owner + date;
    wanted = asked;
    await waitForDiscoverStorageHydration();
    const { adRulesOwner, adRulesDate, adRulesReady, adRulesRevision } = get();
    const isKept = adRulesOwner === owner && adRulesDate === date && typeof adRulesReady === 'boolean';
    if (isKept || wanted !== asked) return;
    void keep({
      adRulesOwner: owner,
      adRulesDate: date,
      adRulesReady: false,
      adContentCount: 0,
      adColumnRules: {},
      adRulesRevision: adRulesRevision + 1,
    });
  },
}));

/** Today, "YYYY-MM-DD". */
export const getDiscoverAdRulesDate = () => today();

/** Resolves once the kept state has been read back; rejects, then and later, when it can't be read. */
export const waitForDiscoverStorageHydration = () => discoverStorage.readBack();
