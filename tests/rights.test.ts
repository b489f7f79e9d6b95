import type { Permission } from '../src/services/host';
import { expect, test } from './preview';
import { front, host } from './userActions';

/** What pages offer only to staff who have the right for it, by the right. */
const offers: Record<string, { [Right in Permission]?: string }> = {
  'BabyTaskStack?initialRoute=TeacherIndexScreen': { family_task_publish: '新建任务' },
  CommBookStack: { comm_book_set: '设置' },
  'ContactStack?initialRoute=StudentContactScreen': {
    invite_student: '邀请学生',
    student_add: '添加学生',
    student_batch_oper: '批量操作',
  },
  'ContactStack?initialRoute=TeacherContactScreen': {
    invite_teacher: '邀请老师',
    teacher_add: '添加老师',
    teacher_batch_oper: '批量操作',
    teach_batch_oper: '批量操作',
  },
  FaceStack: { parent_face: '家长人脸录入', staff_face: '职工人脸录入' },
  FormStack: { custom_form_manage: '管理', custom_form_statistic: '统计' },
  MedicineStack: { dose_audit: '批量处理', dose_create: '登记服药' },
  NoticeStack: { notice_examine: '待审核', notice_publish: '发通知' },
  WorkflowStack: { approval_mgr: '审批管理' },
};

for (const [link, controls] of Object.entries(offers)) {
  test(`${link} offers staff only what they have the right to do`, async ({ page, world }) => {
    await world.open({ as: 'principal' });
    for (const [right, offered] of Object.entries(controls)) {
      await page.evaluate((only) => window.host.answer('hasPermission', (code: string) => code === only), right);
      await host(page, 'open', `rn://${link}`);
      for (const name of new Set([offered, ...Object.values(controls)])) {
        const control = front(page).getByRole('button', { name }).or(front(page).getByRole('tab', { name }));
        await expect(control.first()).toBeVisible({ visible: name === offered });
      }
    }
  });
}
