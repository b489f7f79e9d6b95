import { quiet } from '#/services/question';
import { getDiscoverAdAccountKey } from '#/store/adAccount';
import { discoverStorage, getDiscoverAdRulesDate } from '#/store/discoverStorage';
import { userStore } from '#/store/userStore';
import { nonNegativeInteger, normalizeDiscoverAdPolicy } from './policy';
import { getAdRules } from './requests';

const loadRules = quiet(getAdRules);

/** The request in flight, which all callers share, and the `stateNow()` for which it was sent. */
let pendingRequest: { state: string; done: Promise<void> } | undefined;

export const getDiscoverAdRulesOwner = (user = userStore.getState()) => getDiscoverAdAccountKey(user);

type StoredRules = ReturnType<typeof discoverStorage.getState>;

/** Whether today's ad rules have been loaded for the signed-in account. */
export const isDiscoverAdRulesReady = (
  { adRulesReady, adRulesOwner, adRulesDate }: StoredRules = discoverStorage.getState(),
) =>
  adRulesReady &&
  adRulesOwner !== '' &&
  adRulesOwner === getDiscoverAdRulesOwner() &&
  adRulesDate === getDiscoverAdRulesDate();

/** The account, the day and the revision for which ad rules are needed now. */
const stateNow = () =>
  JSON.stringify([getDiscoverAdRulesOwner(), getDiscoverAdRulesDate(), discoverStorage.getState().adRulesRevision]);

/** Loads the day's ad rules, once for each account. Shows no message if that fails. */
export async function ensureDiscoverAdRules() {
  const owner = getDiscoverAdRulesOwner();
  if (!owner) throw new Error('Discover ad account is not ready');
  await discoverStorage.getState().initAdRules(userStore.getState());
  if (getDiscoverAdRulesOwner() !== owner) throw superseded();
  if (isDiscoverAdRulesReady()) return;
  const state = stateNow();
  if (pendingRequest?.state !== state) {
    const done = load(state).finally(() => {
      if (pendingRequest?.done === done) pendingRequest = undefined;
    });
    pendingRequest = { state, done };
  }
  await pendingRequest.done;
}

async function load(state: string) {
  const { listPageRule, articleDetailPageRule } = await loadRules();
  if (stateNow() !== state) throw superseded();
  const policies = (listPageRule ?? []).map(normalizeDiscoverAdPolicy);
  void discoverStorage.setState({
    adRulesReady: true,
    adColumnRules: Object.fromEntries(policies.map((policy) => [policy.navId, policy])),
    adContentCount: nonNegativeInteger(articleDetailPageRule?.dailyTimes),
  });
}

const superseded = () => new Error('Discover ad rules request was superseded');
