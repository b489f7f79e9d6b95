/*
 * Serves three groups of school settings: the app's coded switches, the chat settings and the
 * review of moments. Each group has a read route for staff and a write route for admins. The state
 * is kept per world and changed in place, so a later read, or another feature that uses
 * `momentSettings`, sees the new values.
 */
import { id, list, oneOf, read } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { adminRoute, staffRoute } from '../../core/router.ts';
import { perWorld } from '../../core/world.ts';
import { settings } from '../common/settings.ts';

/**
 * A function rather than a plain object, so that each world starts with its own copy and a change
 * in one doesn't reach another.
 */
const chatSettings = perWorld(() => ({
  enableIm: 1,
  allowSendTeacherMsg: 1,
  allowSendLeaderMsg: 0,
  enableClassTeam: 1,
  joinClassTeamStaffIds: [541],
  enableFamilyTeam: 0,
  joinFamilyTeamStaffIds: [] as number[],
}));

/** Whether moments and comments by staff and by parents need a review. */
export const momentSettings = perWorld(() => ({ auditStaffMoment: false, auditParentMoment: true }));

/** The codes of the settings that the app shows and changes, in its order: see `settings`. */
const appSettings = [19, 20, 6];

/** The school's switches. All staff may read them. */
export const managementRoutes = [
  staffRoute('get', '/v1/contact/institution/app/setting', ({ world }) => ({
    data: appSettings.map((code) => ({ code, value: settings(world).get(code) ?? '0' })),
  })),
  adminRoute('patch', '/v1/contact/institution/app/setting', (call) => {
    // The value arrives as the number 0 or 1 but is stored as text, in the same form as the `'0'`
    // that the read route gives for a code without a value.
    const { code, value } = read(call.body, { code: oneOf('设置项', appSettings), value: oneOf('设置', [0, 1]) });
    // This switch can be read but not changed: even a valid value is refused before anything is
    // stored.
    if (code === 19) refuse(400, '老师入校必须审核');
    settings(call.world).set(code, String(value));
  }),

  staffRoute('get', '/v1/base/institutions/:instId/im/config', ({ world }) => chatSettings(world)),
  adminRoute('put', '/v1/base/institutions/:instId/im/config', (call) => {
    const zeroOrOne = oneOf('设置', [0, 1]);
    const staff = list('老师', id('老师'));
    const form = read(call.body, {
      ...{ enableIm: zeroOrOne, allowSendTeacherMsg: zeroOrOne, allowSendLeaderMsg: zeroOrOne },
      ...{ enableClassTeam: zeroOrOne, joinClassTeamStaffIds: staff },
      ...{ enableFamilyTeam: zeroOrOne, joinFamilyTeamStaffIds: staff },
    });
    // Merges into the stored object instead of replacing it, and answers with the settings as they
    // are now.
    return Object.assign(chatSettings(call.world), form);
  }),

  staffRoute('get', '/v1/moments/settings', ({ world }) => momentSettings(world)),
  adminRoute('put', '/v1/moments/settings', (call) => {
    Object.assign(
      momentSettings(call.world),
      read(call.body, { auditStaffMoment: trueOrFalse, auditParentMoment: trueOrFalse }),
    );
  }),
];

/**
 * Accepts real booleans only, so 1 or "true" is refused. The routes use it when they are called,
 * which is why it can stand below them.
 */
const trueOrFalse = (value: unknown) => (typeof value === 'boolean' ? value : refuse(400, '设置不正确'));
