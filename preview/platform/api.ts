import { accountsOf } from './accounts.ts';
import { areaRoutes } from './common/areas.ts';
import { settingRoutes } from './common/settings.ts';
import { smsRoutes } from './common/sms.ts';
import { invitationRoutes } from './contact/invitations.ts';
import { organisationRoutes } from './contact/organisation.ts';
import { parentRoutes } from './contact/parents.ts';
import { staffRoutes } from './contact/staff.ts';
import { studentRoutes } from './contact/students.ts';
import { relayRoutes } from './crm/relay.ts';
import { entrustRoutes } from './entrust/entrust.ts';
import type { Asked } from './exchange.ts';
import { libraryRoutes } from './notice/library.ts';
import { readingRoutes } from './notice/reading.ts';
import { statisticRoutes } from './notice/statistics.ts';
import { writingRoutes } from './notice/writing.ts';
import { rankRoutes } from './points/ranks.ts';
import { taskRoutes } from './points/tasks.ts';
import { answerWith, refuse } from './router.ts';
import { credentialRoutes } from './storage/credential.ts';
import { centreRoutes } from './vip/centre.ts';
import { giftCardRoutes } from './vip/giftCards.ts';
import { purchaseRoutes } from './vip/purchase.ts';
import { cardRoutes } from './wallet/cards.ts';
import { moneyRoutes } from './wallet/money.ts';
import { topUpRoutes } from './wallet/topUps.ts';
import { planRoutes } from './weeklyPlan/plans.ts';
import type { World } from './world.ts';

/** Every feature's table. */
const routes = [
  areaRoutes,
  settingRoutes,
  smsRoutes,
  credentialRoutes,
  studentRoutes,
  parentRoutes,
  staffRoutes,
  organisationRoutes,
  invitationRoutes,
  relayRoutes,
  centreRoutes,
  giftCardRoutes,
  purchaseRoutes,
  taskRoutes,
  rankRoutes,
  moneyRoutes,
  cardRoutes,
  topUpRoutes,
  readingRoutes,
  statisticRoutes,
  writingRoutes,
  libraryRoutes,
  planRoutes,
  entrustRoutes,
].flat();

export function api(world: World, asked: Asked) {
  const token = asked.headers.authorization;
  const user = accountsOf(world).find(({ deviceInfo }) => deviceInfo.Authorization === token);
  return answerWith(routes, { world, asked, user: user ?? refuse(401, '登录已失效，请重新登录') });
}
