import { isRecord } from '#/utils/readRecord';

/** Old event names that break the analytics SDK's rule for names, and what replaces them. */
const legacyEventNameMap = new Map([
  ['vip_center_custom._splash_click', 'vip_center_custom_splash_click'],
  ['signIn_sick-leave_submit_click', 'signIn_sick_leave_submit_click'],
  ['vip_center_custom._splash_success', 'vip_center_custom_splash_success'],
  ['library_ToviBibl._import_click', 'library_ToviBibl_import_click'],
  ['vip_center_custom._growth_click', 'vip_center_custom_growth_click'],
  ['library_Bibl._agesearch_click', 'library_Bibl_agesearch_click'],
  ['library_ToviBibl._batchimport_click', 'library_ToviBibl_batchimport_click'],
  ['vip_center_custom._attendance_click', 'vip_center_custom_attendance_click'],
  ['vip_center_custom._video_click', 'vip_center_custom_video_click'],
  ['homework_details_re-release_click', 'homework_details_re_release_click'],
]);

const NAME = /^[A-Za-z_][A-Za-z0-9_]{0,99}$/;

export type EventProperties = Record<string, unknown>;

/** Converts an event to what the analytics SDK accepts. Returns undefined if the SDK would refuse it. */
export function mapSensorsEvent(eventName: string, properties: EventProperties = {}) {
  const newName = legacyEventNameMap.get(eventName);
  const event = newName ?? eventName;
  // The values may come from a server or a web page, so their types may be wrong.
  if (typeof event !== 'string' || !NAME.test(event) || !isRecord(properties)) return undefined;
  if (!newName) return { event, properties };

  const { legacy_event_name = eventName } = properties;
  return legacy_event_name === eventName ? { event, properties: { ...properties, legacy_event_name } } : undefined;
}
