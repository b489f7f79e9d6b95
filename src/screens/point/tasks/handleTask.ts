import { navigate, push } from '#/components/navigation/navigate';
import { Analytics } from '#/services/analytics/Analytics';
import { launch, openAppStoreReview } from '#/services/host';
import { webUrl } from '#/services/serviceAddresses';
import { isStaff, type UserState } from '#/store/userStore';
import { queryOf } from '#/utils/address';

/** Opens the page where a task is done; that page reports the task. */
export function handleTask(taskId: string, user: UserState) {
  taskPages[taskId]?.(user);
  Analytics.track('task_DailyNew_click', { task_type: taskId });
}

type OpenPage = (user: UserState) => void;

const hostPage =
  (path: string): OpenPage =>
  () =>
    launch(`app://app/${path}`);

/** Opens the page where each task is done. */
const taskPages: Record<string, OpenPage | undefined> = {
  msg_text: hostPage('moment/publish'),
  msg_video: hostPage('moment/publish'),
  msg_share: hostPage('moment/list'),
  msg_comment: hostPage('moment/list'),
  msg_class: hostPage('moment/publish?pageSource=flowerTaskPage'),
  open_notify: hostPage('my/msgSubscribe'),
  view_insure: () => launch(`app://app/home/commonWeb?url=${webUrl`/insurance/parentIndex`}`),
  see_child_video: hostPage('babyOnline/videoPlay?reportTask=1'),
  flower_answer: hostPage('game/answer'),
  flower_guess_idiom: hostPage('game/idio'),
  see_vip_center: () => launch(webUrl`/member?pageSource=flowerTaskPage`),
  app_store_review: () => openAppStoreReview(true),
  personal_data: (user) =>
    isStaff(user)
      ? navigate('ContactStack', { screen: 'EditTeacherDetailScreen', params: { id: user.userId } })
      : navigate('ContactStack', {
          screen: 'EditStudentInfoScreen',
          params: { studentId: user.studentId, parentId: user.userId },
        }),
  article_read: (user) =>
    isStaff(user)
      ? launch('app://app/teacher/home/discover')
      : navigate('DiscoverStack', { screen: 'IndexScreen', params: { pageSource: 'flowerTaskPage' } }),
  send_notify: () => navigate('NoticeStack', { screen: 'TemplateIndexScreen' }),
  send_home_work: () => navigate('BabyTaskStack', { screen: 'TeacherIndexScreen' }),
  see_mall: ({ instId, userId, studentId }) =>
    push('CommonStack', {
      screen: 'WebViewScreen',
      params: {
        title: '积分商城',
        taskId: 'see_mall',
        link: webUrl`/point/redirect` + queryOf({ instId, userId, studentId }),
      },
    }),
  // `utm_source` 9 counts memberships that are bought from here.
  open_vip: () => push('MemberStack', { screen: 'ParentsIndexScreen', params: { utm_source: '9' } }),
  face_upload: () => push('FaceStack', { screen: 'ParentFaceScreen' }),
  flower_invite_family: () => push('FriendsStack', { screen: 'IndexScreen' }),
};
