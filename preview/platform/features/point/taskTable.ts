export type Task = {
  taskId: string;
  title: string;
  desc: string;
  score: number;
  /** How often it earns flowers: per day if `daily`, otherwise in total. */
  times: number;
  daily: boolean;
  app: 'parent' | 'teacher' | 'both';
};

type Line = [taskId: string, title: string, score: number, times: number, app: Task['app'], desc?: string];

const daily: Line[] = [
  ['sign', '每日签到', 2, 1, 'parent'],
  ['sign_up', '补签', 2, 7, 'parent'],
  ['video', '看视频得小红花', 2, 10, 'parent'],
  ['video_award_rank', '排名加速', 5, 3, 'parent'],
  ['video_award_more', '再看一个视频', 2, 20, 'parent'],
  ['video_task', '观看精彩视频', 5, 3, 'parent', '看完视频即可获得小红花'],
  ['get_tiktok_coupon', '领取优惠券', 5, 1, 'parent'],
  ['article_read', '阅读文章', 2, 5, 'both', '在发现中阅读育儿文章'],
  ['see_mall', '逛积分商城', 3, 1, 'parent', '浏览积分商城7秒'],
  ['see_vip_center', '逛会员中心', 3, 1, 'parent', '浏览会员中心10秒'],
  ['msg_text', '发布动态', 5, 2, 'both', '记录今天的美好瞬间'],
  ['msg_comment', '评论动态', 1, 5, 'both'],
  ['see_child_video', '看看宝贝', 2, 1, 'parent', '打开宝贝在线'],
  ['flower_answer', '亲子答题', 3, 1, 'parent'],
  ['send_notify', '发布通知', 5, 3, 'teacher', '使用模板发布一条通知'],
  ['send_home_work', '发布宝贝任务', 5, 3, 'teacher', '布置一个亲子任务'],
];

const once: Line[] = [
  ['personal_data', '完善个人资料', 10, 1, 'both', '头像和姓名让大家认识你'],
  ['face_upload', '录入人脸', 10, 1, 'parent', '入园更快捷'],
  ['open_notify', '开启消息通知', 10, 1, 'both', '不错过任何重要消息'],
  ['flower_invite_family', '邀请亲友', 20, 3, 'parent', '和家人一起关注宝贝成长'],
  ['open_vip', '开通会员', 50, 1, 'parent', '解锁更多会员特权'],
  ['flower_vip_200', '新人大礼', 200, 1, 'parent', '每人可领取一次'],
  ['app_store_review', '给个好评', 10, 1, 'both'],
];

const tasks: Task[] = [...daily, ...once].map((line) => {
  const [taskId, title, score, times, app, desc = ''] = line;
  return { taskId, title, desc, score, times, app, daily: daily.includes(line) };
});

export const tasksOf = (app: 'parent' | 'teacher') => tasks.filter((task) => task.app === app || task.app === 'both');

/** Extras to other tasks, such as making up for a missed sign-in: the lists don't show them. */
export const hiddenTasks = ['sign_up', 'video_award_more'];

/** The flowers for each of the ten steps of the rewarded videos. */
export const videoScores = [5, 1, 1, 8, 2, 2, 10, 3, 3, 15];

/** The flowers for signing in from Monday to Sunday. Sunday's reward the whole week. */
export const signScores = [1, 1, 2, 2, 3, 3, 10];
