import dayjs from 'dayjs';
import { mediaToSend } from '#/components/media/mediaResource';
import type { BabyTask, BabyTaskForm } from '#/screens/babyTask/requests/tasks';
import type { BabyTaskTemplate } from '#/screens/babyTask/requests/templates';
import type { Id } from '#/services/serviceAddresses';
import { defaultBackground, defaultCover } from '#/utils/build';
import { isRichText } from '#/utils/text';

/** A task as it is being written. */
export type TaskForm = Omit<BabyTaskForm, 'deptIds' | 'status'> & { deptIds: Id[] };

/** An empty task, which runs for one day from now. Dates are in whole minutes, as in the date picker. */
export const newTask = (now: number): TaskForm => ({
  title: '',
  content: '',
  cover: defaultCover,
  background: defaultBackground,
  resource: [],
  startDate: minuteOf(now),
  endDate: daysAfter(minuteOf(now), 1),
  taskCycle: 0,
  needClockinNum: 1,
  deptIds: [],
  deptId: '',
  deptName: '',
  templateId: 0,
  templateCate: 0,
});

/** The form values to edit a published task. */
export const taskToEdit = ({ deptIds, ...task }: BabyTask, now: number): TaskForm => ({
  ...taskWithContent(task, now),
  startDate: task.startDate,
  endDate: task.endDate,
  taskCycle: task.taskCycle,
  needClockinNum: task.needClockinNum,
  deptIds: deptIds ? deptIds.split(',') : [],
  deptId: task.deptId,
  deptName: task.deptName,
  templateId: task.templateId,
  templateCate: task.templateCate,
});

/** The form values to publish a task again: the user chooses its period and its classes again. */
export const taskToRepublish = (task: BabyTask, now: number): TaskForm => taskWithContent(task, now);

/** The form values for a task from a template, with the template's number of days. */
export const taskFromTemplate = (template: BabyTaskTemplate, templateId: Id, now: number): TaskForm => {
  const task = taskWithContent(template, now);
  const days = Math.max(template.taskCycle, template.clockinNum, 1);
  return {
    ...task,
    endDate: daysAfter(task.startDate, days),
    taskCycle: template.taskCycle,
    needClockinNum: template.clockinNum,
    templateId,
    templateCate: template.templateCate,
  };
};

/** The platform sends null for fields that nobody has filled in. */
type Content = { [Name in 'title' | 'content' | 'cover' | 'background' | 'resource']?: BabyTask[Name] | null };

function taskWithContent({ title, content, cover, background, resource }: Content, now: number): TaskForm {
  const blank = newTask(now);
  return {
    ...blank,
    title: title ?? '',
    content: content ?? '',
    cover: cover || blank.cover,
    background: background || blank.background,
    resource: resource ?? [],
  };
}

/** Moves a task that would start in the past: it then starts now, and keeps its length. */
export function postponed(task: TaskForm, now: number): TaskForm {
  const delay = Math.max(dayjs(minuteOf(now)).diff(minuteOf(task.startDate)), 0);
  const postpone = (date: string) => minuteOf(dayjs(date).add(delay));
  return { ...task, startDate: postpone(task.startDate), endDate: postpone(task.endDate) };
}

/**
 * Updates the dates of a restored draft. A start in the past becomes now. The end stays the same if it is in the future,
 * otherwise the task keeps its length. Earlier versions of the app stored the dates in other formats.
 */
export function renewedDraft(draft: TaskForm, now: number): TaskForm {
  const task = postponed(draft, now);
  if (dayjs(draft.endDate).isBefore(now)) return task;
  const { startDate } = task;
  return { ...draft, ...withDates({ ...draft, endDate: minuteOf(draft.endDate) }, { startDate }) };
}

type Period = Pick<TaskForm, 'startDate' | 'endDate' | 'needClockinNum'>;

/** Changes the start or the end. If there are fewer days then than check-ins, it reduces the check-ins. */
export function withDates({ startDate, endDate, needClockinNum }: Period, change: Partial<Period>): Period {
  const next = { startDate, endDate, needClockinNum, ...change };
  const days = daysOf(next);
  return days > 0 ? { ...next, needClockinNum: Math.min(needClockinNum, Math.ceil(days)) } : next;
}

/** Changes the number of check-ins. If there are fewer days than check-ins, it moves the end. */
export const withDays = ({ startDate, endDate }: Period, needClockinNum: number): Period => ({
  startDate,
  endDate: needClockinNum > Math.ceil(daysOf({ startDate, endDate })) ? daysAfter(startDate, needClockinNum) : endDate,
  needClockinNum,
});

export const endsTooEarly = (period: Period) => daysOf(period) <= 0;

const daysOf = ({ startDate, endDate }: Pick<Period, 'startDate' | 'endDate'>) =>
  dayjs(endDate).diff(startDate, 'day', true);

export type TaskProblems = Partial<Record<keyof TaskForm, string>>;

/** What is missing or wrong, by field. The classes of a published task can't be changed, so they aren't checked. */
export const problemsOf = (task: TaskForm, isPublished: boolean, now: number): TaskProblems => ({
  title: task.title.trim() ? undefined : '请输入标题',
  content: task.content.trim() ? undefined : '请输入内容',
  deptIds: isPublished || task.deptIds.length > 0 ? undefined : '请选择发送范围',
  endDate: endsTooEarly(task)
    ? '结束时间不能早于开始时间'
    : !isPublished && dayjs(task.endDate).isBefore(now)
      ? '结束时间不能早于当前时间'
      : undefined,
  needClockinNum: task.needClockinNum > 0 ? undefined : '请设置打卡天数',
});

export const bodyOf = (task: TaskForm): BabyTaskForm => ({
  ...task,
  status: 1,
  deptIds: task.deptIds.join(','),
  // The form doesn't show the files of a rich text, so they stay as they are: a film keeps its cover, and the first file its place.
  resource: isRichText(task.content) ? task.resource : mediaToSend(task.resource),
});

/** Adds calendar days: the time of day stays the same when summer time begins or ends. */
const daysAfter = (date: string, days: number) => minuteOf(dayjs(date).add(days, 'day'));

export const minuteOf = (time: dayjs.ConfigType) => dayjs(time).format('YYYY-MM-DD HH:mm:00');
