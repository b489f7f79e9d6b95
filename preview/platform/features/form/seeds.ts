/*
 * Makes the sample forms and submissions that a world starts with. Each seed names a template and
 * states only what differs from it; makeForms builds the form from both, and submissionsOf then
 * decides for each possible author whether there is a submission, when it was sent and what it
 * says. The random generator is made from the form and user ids, not shared between authors.
 */
import type { FormValues } from '../../../../src/components/designedForms/formSchema.ts';
import { moment } from '../../core/calendar.ts';
import { type Random, randomFrom } from '../../core/random.ts';
import type { World } from '../../core/world.ts';
import { describeAuthor } from '../../school/authors.ts';
import type { Author } from '../../school/records.ts';
import { enrolled, school } from '../../school/school.ts';
import type { Form, Submission } from './records.ts';
import { readQuestions } from './schema.ts';
import { templates } from './templates.ts';

/**
 * Fields of Form that a seed states override those of the template and the defaults.
 */
type Seed = Partial<Form> & {
  instanceId: number;
  template: number;
  /** In how many days the form closes. */
  ends?: number;
  /** The share of its users who have submitted it. */
  share: number;
  answer: (random: Random, world: World) => FormValues;
};

const seeds: Seed[] = [
  {
    ...{ instanceId: 1, template: 1, instanceName: '新年聚会：谁带什么', ends: 9, share: 0.12 },
    // The keys must match the question keys of the template, because answers are looked up by the
    // keys of the schema. An undefined answer is shown as a dash.
    answer: (random) => ({
      what: random.pick(['一盘草莓', '自己做的饼干', '两瓶果汁', '一袋橘子', '彩色气球', '寿司拼盘']),
      people: random.between(2, 4),
      help: random.chance(0.5) ? [random.pick(['布置教室', '拍照', '收拾整理'])] : undefined,
    }),
  },
  {
    ...{ instanceId: 2, template: 3, instanceName: '紧急联系人登记', isRepeat: 0, share: 0.8 },
    // The prefix 137 and eight random digits give a number of 11 digits.
    answer: (random) => ({
      name: random.pick(['王秀英', '李建国', '陈桂芳', '张国强', '刘玉梅']),
      mobile: `137${random.between(10_000_000, 99_999_999)}`,
      picksUp: random.chance(0.7),
    }),
  },
  {
    ...{ instanceId: 3, template: 2, instanceName: '秋游报名', ends: -30, share: 0.3 },
    answer: (random) => ({
      goes: '参加',
      adults: random.between(1, 2),
      mobile: `136${random.between(10_000_000, 99_999_999)}`,
    }),
  },
  {
    ...{ instanceId: 4, template: 4, instanceName: '夏季园服尺码', status: 0, share: 0 },
    answer: () => ({}),
  },
  {
    ...{ instanceId: 5, template: 5, instanceName: '每周安全巡查', audience: 2, share: 0.5 },
    // The only seed that needs the world: for its clock and for the address of its pictures.
    answer: (random, world) => ({
      place: random.pick(['大型玩具区', '三楼走廊', '厨房后门', '午睡室', '沙水池']),
      day: world.now().subtract(random.between(1, 6), 'day').format('YYYY-MM-DD'),
      state: random.pick(['正常', '正常', '需要维修']),
      photos: [{ name: '现场.jpg', url: `${world.mediaUrl}/production/photos/playground-slide.jpg` }],
    }),
  },
];

/** Some forms are in use, some closed and some switched off. The first family has only submitted its emergency contact. */
export function makeForms(world: World): { list: Form[]; submissions: Submission[] } {
  if (world.scene === 'empty') return { list: [], submissions: [] };
  const filledForms = seeds.map((seed) => {
    // Takes out what belongs to the seed alone, so that formFields holds nothing but fields of
    // Form.
    const { template: templateId, ends, share, answer, ...formFields } = seed;
    // An unknown template id falls back to the first template; the error is thrown only if there
    // are no templates.
    const template = templates.find(({ id }) => id === templateId) ?? templates[0];
    if (!template) throw new Error(`No template ${templateId}`);
    const { name: instanceName, icon, cateId, questions } = template;
    // Later entries win: form 5 gets audience 2 instead of the default 1, and form 4 gets status
    // 0. With ends at -30, form 3 closed at the end of the day 30 days ago.
    const form: Form = {
      ...{ instanceName, icon, cateId, status: 1, audience: 1, isRepeat: 1 },
      schema: readQuestions(questions),
      endTime: ends === undefined ? 0 : world.now().add(ends, 'day').endOf('day').unix(),
      ...formFields,
    };
    return { form, submissions: submissionsOf(world, form, seed) };
  });
  return {
    list: filledForms.map(({ form }) => form),
    submissions: filledForms.flatMap(({ submissions }) => submissions),
  };
}

function submissionsOf(world: World, { instanceId, schema, audience, endTime }: Form, { share, answer }: Seed) {
  // For a form that has ended, the days are counted back from its end, otherwise from now.
  const lastDay = endTime > 0 && endTime < world.now().unix() ? moment(endTime) : world.now();
  return authors(world, audience).flatMap((author): Submission[] => {
    const userId = 'staffId' in author ? author.staffId : author.parentId;
    // The share, the time and the answer draw from this generator in that order, so an extra draw
    // shifts the ones after it.
    const random = randomFrom('form', instanceId, userId);
    const isFirstFamily = 'studentId' in author && author.studentId === 511;
    // The family of child 511 skips the draw: it has a submission to form 2 and to no other.
    if (isFirstFamily ? instanceId !== 2 : !random.chance(share)) return [];
    // The id joins form and user: form 2 and user 512 give 200000000512. It is unique because an
    // author has at most one seeded submission per form.
    return [
      {
        id: instanceId * 100_000_000_000 + userId,
        ...{ instanceId, submitter: `${'staffId' in author ? 'staff' : 'parent'} ${userId}`, schema },
        userName: describeAuthor(world, author).name,
        time: lastDay
          .subtract(random.between(1, 6), 'day')
          .hour(random.between(12, audience === 2 ? 16 : 21))
          .minute(random.below(60))
          .unix(),
        answers: answer(random, world),
      },
    ];
  });
}

/** Everyone who can submit a form: the staff, or one parent of each child. */
const authors = (world: World, audience: Form['audience']): Author[] =>
  audience === 2
    ? [...school(world).staff.values()].map(({ id: staffId }) => ({ staffId }))
    : enrolled(world).map(({ id: studentId, family }) => ({ studentId, parentId: family[0]?.parentId ?? 0 }));
