import type { DiscoverAdPolicy } from '#/store/discoverStorage';

/** A column's ad rule as the platform sends it. */
export type RawAdPolicy = {
  navId?: unknown;
  remainingDaily?: unknown;
  dailyLimit?: unknown;
  dailyTimes?: unknown;
  sessionLimit?: unknown;
  firstIndex?: unknown;
  interval?: unknown;
  positionId?: unknown;
  placementId?: unknown;
  sceneId?: unknown;
  policyVersion?: unknown;
  version?: unknown;
};

/** Converts a value to a whole number of at least 0. Returns `fallback` if it isn't a number. */
export function nonNegativeInteger(value: unknown, fallback = 0) {
  const number = typeof value === 'number' || typeof value === 'string' ? Number(value) : Number.NaN;
  return Number.isFinite(number) ? Math.min(Math.max(Math.floor(number), 0), Number.MAX_SAFE_INTEGER) : fallback;
}

const text = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** Converts a rule to one format, whichever field names the platform has used. */
export function normalizeDiscoverAdPolicy(rule: RawAdPolicy): DiscoverAdPolicy {
  const daily = rule.dailyLimit ?? rule.dailyTimes;
  const dailyTimes = nonNegativeInteger(rule.remainingDaily ?? daily);
  return {
    navId: String(rule.navId ?? 0),
    dailyTimes,
    sessionLimit: nonNegativeInteger(rule.sessionLimit ?? daily ?? dailyTimes),
    firstIndex: Math.max(nonNegativeInteger(rule.firstIndex, 3), 2),
    interval: nonNegativeInteger(rule.interval ?? 3),
    positionId: nonNegativeInteger(rule.positionId ?? 18),
    placementId: text(rule.placementId),
    sceneId: text(rule.sceneId),
    policyVersion: text(rule.policyVersion) ?? text(rule.version),
  };
}
