import type { Permission } from '../src/services/host';
import { expect, test } from './preview';
import { front, host } from './userActions';

/** `everybody`: what all staff see, once the page has loaded. */
type Offers = { everybody: string } & { [Right in Permission]?: string };

/** What pages offer only to staff who have the right for it, by the right. */
const pages: Record<string, Offers> = {
  'AttendanceTab?initialRoute=CheckInScreen': { everybody: '校园签到', baby_signin: '宝贝', teacher_signin: '老师' },
  'AttendanceTab?initialRoute=StatisticsScreen': {
    everybody: '统计',
    baby_statistics: '宝贝统计',
    teacher_statistics: '老师统计',
  },
  'BabyTaskStack?initialRoute=TeacherIndexScreen': { everybody: '任务模板', family_task_publish: '新建任务' },
  CommBookStack: { everybody: '小一班', comm_book_set: '设置' },
  'ContactStack?initialRoute=StudentContactScreen': {
    everybody: '小班-小一班',
    invite_student: '邀请学生',
    student_add: '添加学生',
    student_batch_oper: '批量操作',
  },
  'ContactStack?initialRoute=TeacherContactScreen': {
    everybody: '园长室',
    invite_teacher: '邀请老师',
    teacher_add: '添加老师',
    teacher_batch_oper: '批量操作',
    teach_batch_oper: '批量操作',
  },
  FaceStack: { everybody: '我的人脸录入', parent_face: '家长人脸录入', staff_face: '职工人脸录入' },
  FormStack: { everybody: '已提交', custom_form_manage: '管理', custom_form_statistic: '统计' },
  MedicineStack: { everybody: '所有班级', dose_audit: '批量处理', dose_create: '登记服药' },
  'MedicineStack?initialRoute=DetailScreen&registrationId=51101': { everybody: '李沐辰', dose_audit: '同意' },
  'MedicineStack?initialRoute=DetailScreen&registrationId=51102': { everybody: '李沐辰', dose_submit: '确认服药' },
  NoticeStack: { everybody: '草稿', notice_examine: '待审核', notice_publish: '发通知' },
  RecipeStack: { everybody: '分享', cook_book_edit: '编辑', cook_book_del: '刪除', cook_book_copy: '复制' },
  'RecipeStack?date=2027-02-01': { everybody: '暂时还没有食谱哦~', cook_book_publish: '发布' },
  WeeklyPlanStack: { everybody: '上午', week_plan_edit: '编辑', week_plan_del: '删除' },
  'WeeklyPlanStack?date=2027-02-01': { everybody: '本周没有活动', week_plan_add: '新建活动' },
  WorkflowStack: { everybody: '发起审批', approval_mgr: '审批管理' },
};

for (const [link, { everybody, ...offers }] of Object.entries(pages)) {
  test(`${link} offers staff only what they have the right to do`, async ({ page, world }) => {
    await world.open({ as: 'principal' });
    const named = (name: string) =>
      front(page)
        .getByText(name, { exact: true })
        .or(front(page).getByLabel(name, { exact: true }))
        .filter({ visible: true })
        .first();
    for (const [right, offered] of [['none'], ...Object.entries(offers)]) {
      await page.evaluate((only) => window.host.answer('hasPermission', (code: string) => code === only), right);
      await host(page, 'open', `rn://${link}`);
      await expect(named(everybody)).toBeVisible();
      for (const name of new Set(Object.values(offers)))
        await expect(named(name)).toBeVisible({ visible: name === offered });
    }
  });
}
