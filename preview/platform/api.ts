import type { Account } from './core/account.ts';
import { refuse } from './core/reply.ts';
import type { Asked } from './core/request.ts';
import { answerWith } from './core/router.ts';
import type { World } from './core/world.ts';
import { approvalRoutes } from './features/approval/inbox.ts';
import { dailyRoutes } from './features/attendance/daily.ts';
import { recordRoutes } from './features/attendance/dayRecords.ts';
import { fillCardRoutes } from './features/attendance/fillCards.ts';
import { gateRoutes } from './features/attendance/gate.ts';
import { inboxRoutes } from './features/attendance/inbox.ts';
import { leaveRoutes } from './features/attendance/leaves.ts';
import { monthRoutes } from './features/attendance/months.ts';
import { rollCallRoutes } from './features/attendance/rollCalls.ts';
import { statisticRoutes as attendanceStatisticRoutes } from './features/attendance/statistics.ts';
import { checkInRoutes } from './features/babyTask/checkIns.ts';
import { taskCommentRoutes } from './features/babyTask/comments.ts';
import { taskLibraryRoutes } from './features/babyTask/library.ts';
import { publishingRoutes } from './features/babyTask/publishing.ts';
import { taskStatisticRoutes } from './features/babyTask/statistics.ts';
import { babyTaskRoutes } from './features/babyTask/tasks.ts';
import { familyGroupRoutes } from './features/circleOfFriends/familyGroup.ts';
import { areaRoutes } from './features/common/areas.ts';
import { settingRoutes } from './features/common/settings.ts';
import { smsRoutes } from './features/common/sms.ts';
import { invitationRoutes } from './features/contactList/invitations.ts';
import { organisationRoutes } from './features/contactList/organisation.ts';
import { parentRoutes } from './features/contactList/parents.ts';
import { reviewRoutes } from './features/contactList/reviews.ts';
import { staffRoutes } from './features/contactList/staff.ts';
import { studentRoutes } from './features/contactList/students.ts';
import { entrustRoutes } from './features/entrust/entrust.ts';
import { albumRoutes } from './features/face/album.ts';
import { attendanceCardRoutes } from './features/face/cards.ts';
import { faceRoutes } from './features/face/faces.ts';
import { formRoutes } from './features/form/forms.ts';
import { submissionRoutes } from './features/form/submissions.ts';
import { archiveRecordRoutes } from './features/growthArchives/album/archiveRecords.ts';
import { archiveRoutes } from './features/growthArchives/archives.ts';
import { evaluationRoutes } from './features/growthArchives/evaluation/evaluation.ts';
import { archiveExportRoutes } from './features/growthArchives/exports.ts';
import { momentImportRoutes } from './features/growthArchives/moments/momentImport.ts';
import { archiveMomentRoutes } from './features/growthArchives/moments/moments.ts';
import { classPageRoutes } from './features/growthArchives/settings/classPages.ts';
import { schoolPageRoutes } from './features/growthArchives/settings/schoolPages.ts';
import { themeRoutes } from './features/growthArchives/settings/themes.ts';
import { relayRoutes } from './features/hardware/relay.ts';
import { managementRoutes } from './features/management/settings.ts';
import { centreRoutes } from './features/member/centre.ts';
import { giftCardRoutes } from './features/member/giftCards.ts';
import { purchaseRoutes } from './features/member/purchase.ts';
import { momentRoutes } from './features/moments/moments.ts';
import { momentReviewRoutes } from './features/moments/reviews.ts';
import { libraryRoutes } from './features/notice/library.ts';
import { readingRoutes } from './features/notice/reading.ts';
import { statisticRoutes } from './features/notice/statistics.ts';
import { writingRoutes } from './features/notice/writing.ts';
import { rankRoutes } from './features/point/ranks.ts';
import { taskRoutes } from './features/point/tasks.ts';
import { cardRoutes } from './features/wallet/cards.ts';
import { moneyRoutes } from './features/wallet/money.ts';
import { topUpRoutes } from './features/wallet/topUps.ts';
import { planRoutes } from './features/weeklyPlan/plans.ts';
import { applicationRoutes } from './features/workflow/applications.ts';
import { modelRoutes } from './features/workflow/models.ts';
import { accountByToken } from './school/accounts.ts';
import { credentialRoutes } from './storage/credential.ts';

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
  reviewRoutes,
  familyGroupRoutes,
  managementRoutes,
  relayRoutes,
  centreRoutes,
  giftCardRoutes,
  purchaseRoutes,
  taskRoutes,
  rankRoutes,
  moneyRoutes,
  cardRoutes,
  topUpRoutes,
  momentRoutes,
  momentReviewRoutes,
  approvalRoutes,
  readingRoutes,
  statisticRoutes,
  writingRoutes,
  libraryRoutes,
  planRoutes,
  entrustRoutes,
  dailyRoutes,
  recordRoutes,
  gateRoutes,
  rollCallRoutes,
  monthRoutes,
  attendanceStatisticRoutes,
  leaveRoutes,
  fillCardRoutes,
  inboxRoutes,
  faceRoutes,
  albumRoutes,
  attendanceCardRoutes,
  babyTaskRoutes,
  publishingRoutes,
  checkInRoutes,
  taskCommentRoutes,
  taskStatisticRoutes,
  taskLibraryRoutes,
  formRoutes,
  submissionRoutes,
  modelRoutes,
  applicationRoutes,
  archiveRoutes,
  archiveRecordRoutes,
  themeRoutes,
  classPageRoutes,
  schoolPageRoutes,
  archiveMomentRoutes,
  momentImportRoutes,
  evaluationRoutes,
  archiveExportRoutes,
].flat();

export function api(world: World, asked: Asked) {
  const user = accountByToken(world, asked.headers.authorization);
  return apiAs(user ?? refuse(401, '登录已失效，请重新登录'), world, asked);
}

export const apiAs = (user: Account, world: World, asked: Asked) => answerWith(routes, { world, asked, user });
