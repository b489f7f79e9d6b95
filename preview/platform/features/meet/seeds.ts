import { counter } from '../../core/counter.ts';
import { randomFrom } from '../../core/random.ts';
import type { World } from '../../core/world.ts';
import { type AccountName, colleagues } from '../../school/namedPeople.ts';
import { schoolTimeAgo } from '../../school/schoolTime.ts';
import { recordingUrl, transcriptOf } from '../../school/talks.ts';
import type { Meeting } from './records.ts';
import { talk } from './talk.ts';

const idOf = (account: AccountName) => colleagues.find((one) => one.account === account)?.id ?? 0;

/** Meetings of the staff who have accounts: one in each state, and some of the last weeks. */
export function makeMeetings(world: World) {
  const now = world.now().startOf('minute');
  const principal = idOf('principal');
  const director = idOf('director');
  const teacher = idOf('teacher');
  const everybody = [principal, director, teacher, idOf('otherTeacher')];
  const fileUrl = recordingUrl(world, talk);

  const materials = [
    { id: 1, name: '开放日流程.pdf', url: `${world.mediaUrl}/production/files/开放日流程.pdf`, type: 4 },
    { id: 2, name: '户外场地.jpg', url: `${world.mediaUrl}/production/photos/kite.jpg`, type: 1 },
    { id: 3, name: '去年的开放日.mp4', url: `${world.mediaUrl}/production/films/balloon.mp4`, type: 2 },
    { id: 4, name: '家长留言.wav', url: `${world.mediaUrl}/production/recordings/20.wav`, type: 3 },
  ];
  const meeting = (meetingId: number, days: number, fields: Partial<Meeting>): Meeting => ({
    meetingId,
    subject: '',
    description: '',
    location: '',
    startTime: now.add(days, 'day').hour(15).minute(30).unix(),
    organizerId: principal,
    userIds: everybody,
    status: 1,
    fileUrl: '',
    readyTime: 0,
    ...fields,
    materials: [...(fields.materials ?? [])], // a copy, because a file can be removed from one meeting
  });
  const finished = { status: 4, fileUrl, readyTime: schoolTimeAgo(world, 0, 60).unix() } as const;

  const namedMeetings = [
    meeting(1, -1, {
      ...finished,
      subject: '家长开放日筹备会',
      description: '请各班带上次开放日的反馈表',
      location: '三楼会议室',
      materials,
    }),
    meeting(2, -2, {
      ...finished,
      subject: '小班组教研：区角材料投放',
      location: '小一班',
      organizerId: teacher,
      materials,
    }),
    meeting(3, 1, { subject: '期末工作安排', description: '请提前准备班级总结', location: '多功能厅' }),
    meeting(4, 0, {
      subject: '元旦活动分工',
      status: 2,
      organizerId: teacher,
      startTime: schoolTimeAgo(world, 0).unix(),
      materials,
    }),
    meeting(5, 2, { subject: '消防演练讲评', status: 3 }),
    meeting(6, 0, {
      subject: '食谱意见征集会',
      startTime: schoolTimeAgo(world, 0, 120).unix(),
      status: 4,
      fileUrl,
      readyTime: now.add(1, 'day').unix(),
    }),
  ];
  const shortMinutes = { segments: transcriptOf(world, talk, 3), summaryContent: '', chapters: [], todos: [] };
  namedMeetings.push(
    meeting(7, -3, {
      ...finished,
      subject: '晨间碰头会',
      fileUrl: recordingUrl(world, talk, 3),
      minutes: shortMinutes,
    }),
  );
  const earlier = Array.from({ length: world.scene === 'large' ? 300 : 9 }, (_, index) => {
    const random = randomFrom('meet', index);
    const organizerId = random.pick([principal, director, teacher]);
    return meeting(101 + index, -7 * (index + 1), {
      ...finished,
      subject: random.pick(['每周例会', '安全工作会议', '教研活动', '年级组长会', '保育工作交流']),
      location: random.pick(['三楼会议室', '多功能厅', '']),
      organizerId,
    });
  });
  return {
    list: world.scene === 'empty' ? [] : [...namedMeetings, ...earlier],
    nextId: counter(1001),
  };
}
