import { featureStack } from '#/components/navigation/featureStack';
import { notBuilt } from '#/components/navigation/notBuilt';
import type { Id } from '#/services/serviceAddresses';
import { ParentSubmitScreen } from './checkIn/ParentSubmitScreen';
import { ParentIndexScreen } from './home/ParentIndexScreen';

/** The header lies on the screen's picture. */
const overPicture = { headerTransparent: true };

/** Tasks that teachers set for families, and their check-ins. */
export const BabyTaskStack = featureStack({
  first: 'ParentIndexScreen',
  title: '亲子任务',
  screens: {
    TeacherIndexScreen: { title: '亲子任务', screen: notBuilt },
    ParentIndexScreen: { title: '亲子任务', screen: () => ParentIndexScreen },
    /** Changes a task, publishes it again with `rePublish`, or begins one from a template or blank. */
    CreateTaskScreen: { title: '创建任务', screen: notBuilt<{ taskId: Id; rePublish: boolean; templateId: Id }> },
    ParentSubmitScreen: { title: '提交任务', screen: () => ParentSubmitScreen },
    /** The introduction of a task or of a template. */
    TaskDetailScreen: { title: '任务介绍', screen: notBuilt<{ taskId: Id; templateId: Id }> },
    /** A task with everybody's check-ins. */
    SubmitListScreen: { title: '任务详情', screen: notBuilt<{ taskId: Id }>, options: overPicture },
    MySubmitListScreen: { title: '我的任务进度', screen: notBuilt<{ taskId: Id }>, options: overPicture },
    /** One check-in; likes and comments are open where the task's `type` is 1. */
    SubmitDetailScreen: {
      title: '打卡详情',
      screen: notBuilt<{ clockinId: Id; type: number; taskName: string }>,
      options: overPicture,
    },
    ClassChooseScreen: { title: '选择班级', screen: notBuilt<{ update: (classIds: Id[]) => void }> },
    TemplateDetailScreen: { title: '模板详情', screen: notBuilt<{ id: Id }>, options: overPicture },
    TemplateRankScreen: { title: '模板排行', screen: notBuilt },
    ClassRankScreen: { title: '班级排行', screen: notBuilt<{ taskId: Id }> },
    /** `startDays` counts from the task's start, with a fraction. */
    TaskStatisticScreen: {
      title: '任务统计',
      screen: notBuilt<{ taskId: Id; startDays: number; endDays: number; status: number; needClockinNum: number }>,
    },
    SearchTemplateScreen: { title: '模板搜索', screen: notBuilt },
    SearchTaskScreen: { title: '任务搜索', screen: notBuilt },
  },
});
