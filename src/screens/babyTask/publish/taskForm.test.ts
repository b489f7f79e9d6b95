import { describe, expect, it } from 'vitest';
import type { MediaResource } from '#/components/media/mediaResource';
import type { BabyTask } from '#/screens/babyTask/requests/tasks';
import type { BabyTaskTemplate } from '#/screens/babyTask/requests/templates';
import {
  bodyOf,
  endsTooEarly,
  newTask,
  problemsOf,
  renewedDraft,
  taskFromTemplate,
  taskToEdit,
  taskToRepublish,
  withDates,
  withDays,
} from './taskForm';

const now = new Date('2026-12-01T12:00:40').getTime();
const blank = newTask(now);
const published = {
  id: 7,
  title: '放风筝',
  content: '找一个有风的下午',
  startDate: '2026-11-20 08:00:00',
  endDate: '2026-11-27 08:00:00',
  needClockinNum: 5,
  taskCycle: 7,
  deptIds: '101,102',
  deptId: 101,
  deptName: '小一班',
  templateId: 4,
  templateCate: 3,
} as BabyTask;

describe('the period of a task', () => {
  it('grows to fit the number of check-ins, and lowers that number when it is shortened', () => {
    const longer = { ...blank, ...withDays(blank, 5) };
    expect(longer).toMatchObject({ needClockinNum: 5, endDate: '2026-12-06 12:00:00' });
    expect(withDays(longer, 1)).toEqual({
      ...{ startDate: blank.startDate, endDate: longer.endDate, needClockinNum: 1 },
    });
    expect(withDates(longer, { endDate: '2026-12-03 13:00:00' }).needClockinNum).toBe(3);
    expect(withDates(longer, { startDate: '2026-12-02 12:00:00' }).needClockinNum).toBe(4);
  });

  it('may not end before it begins', () => {
    for (const startDate of ['2026-12-05 12:00:00', blank.endDate]) {
      const period = withDates(blank, { startDate });
      // Nothing but the period: files may have come while the dates were being chosen.
      expect(period).toEqual({ startDate, endDate: blank.endDate, needClockinNum: 1 });
      expect(endsTooEarly(period)).toBe(true);
    }
  });
});

describe('the first values of the task form', () => {
  it('take everything from a published task that is edited, its template included', () => {
    const body = bodyOf(taskToEdit(published, now));
    const { id: _, ...stored } = published;
    expect(body).toMatchObject({ ...stored, status: 1, resource: [] });
    expect(taskToEdit({ ...published, deptIds: '' }, now).deptIds).toEqual([]);
  });

  it('take the content, but not the period and classes, of a task that is published again', () => {
    const { title, content } = published;
    expect(taskToRepublish(published, now)).toEqual({ ...blank, title, content });
    const bare = { ...published, title: null, content: null, resource: null } as unknown as BabyTask;
    expect(taskToRepublish(bare, now)).toEqual(blank);
  });

  it('take the period and the number of check-ins from a template', () => {
    const template = {
      title: '读书',
      content: '每天',
      taskCycle: 21,
      clockinNum: 7,
      templateCate: 1,
    } as BabyTaskTemplate;
    expect(taskFromTemplate(template, 1, now)).toMatchObject({
      ...{ templateId: 1, templateCate: 1, needClockinNum: 7 },
      endDate: '2026-12-22 12:00:00',
    });
  });

  it.each([
    ['has ended in the meantime', blank, '2026-12-10T09:00:20', ['2026-12-10 09:00:00', '2026-12-11 09:00:00', 1]],
    [
      'has begun in the meantime',
      { startDate: '2026-11-28 08:00:00', endDate: '2026-12-05 08:00:00', needClockinNum: 7 },
      '2026-12-01T12:00:40',
      ['2026-12-01 12:00:00', '2026-12-05 08:00:00', 4],
    ],
    [
      'hasn’t begun yet, with dates in the formats of earlier app versions',
      { startDate: new Date('2026-12-10 09:00:00').toISOString(), endDate: '2026-12-11 09:00' },
      '2026-12-01T12:00:40',
      ['2026-12-10 09:00:00', '2026-12-11 09:00:00', 1],
    ],
  ])('have a valid period for a draft that %s', (_, draft, time, period) => {
    const { startDate, endDate, needClockinNum } = renewedDraft({ ...blank, ...draft }, new Date(time).getTime());
    expect([startDate, endDate, needClockinNum]).toEqual(period);
  });
});

it.each([
  [{ title: ' ' }, '请输入标题'],
  [{ content: '\n' }, '请输入内容'],
  [{ deptIds: [] }, '请选择发送范围'],
  [{ endDate: blank.startDate }, '结束时间不能早于开始时间'],
  [{ startDate: '2026-11-01 08:00:00', endDate: '2026-11-02 08:00:00' }, '结束时间不能早于当前时间'],
  [{ needClockinNum: 0 }, '请设置打卡天数'],
  [{}, undefined],
])('reports what is wrong, if anything, with a new task that has %o', (fault, problem) => {
  const task = { ...blank, title: '读书', content: '每天', deptIds: [101], ...fault };
  expect(Object.values(problemsOf(task, false, now)).filter(Boolean)).toEqual(problem ? [problem] : []);
});

it('sends pictures before films, and 0 as the size of a file without one, but the files of a rich text unchanged', () => {
  const film = { resourceType: 2, url: 'kite.mp4', cover: 'kite.jpg' } as MediaResource;
  const picture = { resourceType: 1, url: 'kite.png', fileSize: 3 };
  const filesSentWith = (content: string) =>
    bodyOf(taskToEdit({ ...published, content, resource: [film, picture] }, now)).resource;
  expect(filesSentWith('找一个有风的下午')).toEqual([picture, { resourceType: 2, url: 'kite.mp4', fileSize: 0 }]);
  expect(filesSentWith('<p>找一个有风的下午</p>')).toEqual([film, picture]);
});

it('accepts changes to a published task that has ended and has no classes', () => {
  expect(problemsOf(taskToEdit({ ...published, deptIds: '' }, now), true, now)).toEqual({});
});
