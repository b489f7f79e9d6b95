import { featureStack } from '#/components/navigation/featureStack';
import { isTrue, notByLink } from '#/utils/links';
import { ClassChooseScreen } from './ClassChooseScreen';
import { ParentSubmitScreen } from './checkIn/ParentSubmitScreen';
import { SubmitDetailScreen } from './checkIn/SubmitDetailScreen';
import { ParentIndexScreen } from './home/ParentIndexScreen';
import { TeacherIndexScreen } from './home/TeacherIndexScreen';
import { TaskDetailScreen } from './introduction/TaskDetailScreen';
import { CreateTaskScreen } from './publish/CreateTaskScreen';
import { SearchTaskScreen } from './search/SearchTaskScreen';
import { SearchTemplateScreen } from './search/SearchTemplateScreen';
import { ClassRankScreen } from './statistics/ClassRankScreen';
import { TaskStatisticScreen } from './statistics/TaskStatisticScreen';
import { MySubmitListScreen } from './task/MySubmitListScreen';
import { SubmitListScreen } from './task/SubmitListScreen';
import { TemplateDetailScreen } from './templates/TemplateDetailScreen';
import { TemplateRankScreen } from './templates/TemplateRankScreen';

/** For screens whose picture begins under the header. */
const overPicture = { headerTransparent: true };

/** Tasks that teachers set for families, and their check-ins. */
export const BabyTaskStack = featureStack({
  first: 'ParentIndexScreen',
  title: '亲子任务',
  messages: 'top',
  screens: {
    TeacherIndexScreen: { title: '亲子任务', screen: () => TeacherIndexScreen },
    ParentIndexScreen: { title: '亲子任务', screen: () => ParentIndexScreen },
    /** Edits a task, publishes it again (`rePublish`), or creates one, empty or from a template. */
    CreateTaskScreen: { title: '创建任务', screen: () => CreateTaskScreen, parse: { rePublish: isTrue } },
    ParentSubmitScreen: { title: '提交任务', screen: () => ParentSubmitScreen, parse: { update: notByLink } },
    /** The introduction of a task or of a template. */
    TaskDetailScreen: { title: '任务介绍', screen: () => TaskDetailScreen },
    /** A task with everybody's check-ins. */
    SubmitListScreen: { title: '任务详情', screen: () => SubmitListScreen, options: overPicture },
    MySubmitListScreen: { title: '我的任务进度', screen: () => MySubmitListScreen, options: overPicture },
    /** One check-in. It can be liked and commented on if the task's `type` is 1. */
    SubmitDetailScreen: {
      title: '打卡详情',
      screen: () => SubmitDetailScreen,
      parse: { type: Number, taskName: notByLink },
    },
    ClassChooseScreen: { title: '选择班级', screen: () => ClassChooseScreen, byLink: 'bare' },
    TemplateDetailScreen: { title: '模板详情', screen: () => TemplateDetailScreen, options: overPicture },
    TemplateRankScreen: { title: '模板排行', screen: () => TemplateRankScreen },
    ClassRankScreen: { title: '班级排行', screen: () => ClassRankScreen },
    /** `startDays`: how many days ago the task started, with a fraction. */
    TaskStatisticScreen: {
      title: '任务统计',
      screen: () => TaskStatisticScreen,
      parse: { startDays: Number, needClockinNum: Number },
    },
    SearchTemplateScreen: { title: '模板搜索', screen: () => SearchTemplateScreen },
    SearchTaskScreen: { title: '任务搜索', screen: () => SearchTaskScreen },
  },
});
