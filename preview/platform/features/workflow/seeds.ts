/*
 * Builds the data that a world starts with. The seeds join a template with a process and a way to
 * make up answers; makeModels turns them into models, and makeApplications then needs those models
 * to create applications in various states. Random choices come from generators keyed by staff id,
 * and dates count from the world's clock. The `empty` scene starts without models, and an empty
 * model list yields no applications.
 */
import type { FormValues } from '../../../../src/components/designedForms/formSchema.ts';
import { type Random, randomFrom } from '../../core/random.ts';
import type { World } from '../../core/world.ts';
import { school } from '../../school/school.ts';
import { readQuestions } from '../form/schema.ts';
import type { Application, BusinessModel, Model, Process } from './records.ts';
import { templates } from './templates.ts';

/**
 * Steps and copies refer to people by id alone, so these have to be ids of the school's staff.
 */
const [principal, director, nurse, cook, office] = [541, 521, 512, 531, 416] as const;

/**
 * Keeps the order of its arguments as the order of deciding: approvedBy(521, 541) asks 521 first.
 */
const approvedBy = (...staffIds: number[]) => staffIds.map((staffId) => ({ staffId, isTask: false }));

type Seed = Process & {
  /** The id of the template, which is also the model's own. */
  id: number;
  /**
   * Left out, the model is in use. makeModels fills the gap with `??`, which keeps a 0 where `||`
   * would turn it into 1.
   */
  status?: 0;
  answer: (random: Random, world: World) => FormValues;
};

const daysAhead = (world: World, days: number) => world.now().add(days, 'day').format('YYYY-MM-DD');

/**
 * The order matters: makeApplications picks from the first three models by position. The keys of
 * an answer have to be question keys of the template with the same id, and a radio answer has to
 * be one of its options.
 */
const seeds: Seed[] = [
  {
    ...{ id: 1, steps: approvedBy(director, principal), copyTo: [nurse, office], isSigned: true },
    // Amounts are multiples of 50; a draw of 12 gives 600. The optional quotation stays
    // unanswered.
    answer: (random, world) => ({
      what: random.pick(['户外平衡车 6 辆', '绘本 40 册', '水彩颜料 20 套', '积木补充装', '班级收纳柜']),
      amount: random.between(2, 60) * 50,
      day: daysAhead(world, random.between(5, 20)),
      reason: '原有的已经用旧，数量也不够全班使用。',
    }),
  },
  {
    ...{ id: 2, steps: approvedBy(principal), copyTo: [office], isSigned: false },
    answer: (random, world) => ({
      kind: random.pick(['教学材料', '交通', '餐饮']),
      amount: random.between(20, 400),
      receipts: [{ name: '发票.jpg', url: `${world.mediaUrl}/production/photos/receipt.jpg` }],
    }),
  },
  {
    ...{ id: 3, steps: [{ staffId: director, isTask: true }], copyTo: [principal, cook], isSigned: false },
    answer: (random, world) => ({
      what: random.pick(['空调不制冷', '投影仪无画面', '洗手池漏水', '门锁松动']),
      place: random.pick(['教室', '午睡室', '走廊', '盥洗室']),
      photos: [{ name: '故障.jpg', url: `${world.mediaUrl}/production/photos/wrench.jpg` }],
      isUrgent: random.chance(0.3),
    }),
  },
  { id: 4, status: 0, steps: approvedBy(director), copyTo: [], isSigned: false, answer: () => ({}) },
];

/**
 * The model takes over the template's id, and a seed without a template yields no model. The steps
 * and copyTo arrays are the seeds' own and shared between worlds, so a process has to be replaced,
 * not edited in place.
 */
export const makeModels = (world: World): Model[] =>
  world.scene === 'empty'
    ? []
    : seeds.flatMap(({ id, status, steps, copyTo, isSigned }) =>
        templates
          .filter((template) => template.id === id)
          .map(({ name: modelName, icon, category: groupName, questions }) => ({
            ...{ modelId: id, modelName, icon, groupName, status: status ?? 1, schema: readQuestions(questions) },
            process: { steps, copyTo, isSigned },
          })),
      );

/** The business processes that every school gets from the platform. */
export const makeBusinessModels = (world: World): BusinessModel[] => {
  const model = (modelId: number, modelName: string, icon: string, businessCode: string): BusinessModel => ({
    ...{ modelId, modelName, icon, businessCode, version: 2, status: 1 },
  });
  // Only 901 gets this process, and not in the `empty` scene, where spreading false adds nothing.
  // 902 and 903 have none and are listed as DRAFT.
  const process = { steps: approvedBy(principal), copyTo: [], isSigned: false };
  return [
    { ...model(901, '教职工请假', 'desert-island', 'STAFF_LEAVE'), ...(world.scene !== 'empty' && { process }) },
    model(902, '补卡申请', 'alarm-clock', 'FILL_CARD'),
    { ...model(903, '合同审批', 'scroll', 'CONTRACT'), status: 0 },
  ];
};

/** One application by each teacher; the one who has the account `teacher` has one in each state. */
export function makeApplications(world: World, models: Model[]): Application[] {
  // Staff count as teachers here if they have at least one class.
  const teachers = [...school(world).staff.values()].filter(({ classIds }) => classIds.length > 0);
  const states = ['waiting', 'agreed', 'refused', 'withdrawn', 'agreed', 'waiting'] as const;
  const plans = teachers.flatMap(({ id: staffId, account }) => {
    const random = randomFrom('workflow', staffId);
    const chosen = account === 'teacher' ? states : [random.pick(states)];
    // Kinds rotate with the index, so that several applications of one person spread over the
    // models. For staff 511 the indexes 0, 1 and 2 give kinds 1, 2 and 0.
    return chosen.map((state, index) => ({ staffId, state, index, kind: (staffId + index) % 3 }));
  });
  return plans.flatMap(({ staffId, state, index, kind }) => {
    const model = models[kind];
    // There may be fewer than three models, or none; such a plan is dropped.
    if (!model) return [];
    const random = randomFrom('workflow', staffId, index);
    // Each index lies four days further back, so a person's applications don't overlap: index 0 is
    // at most 4 days old, index 1 at least 5.
    const day = world.now().subtract(index * 4 + random.between(1, 4), 'day');
    const time = day.hour(random.between(8, 15)).minute(random.below(60)).unix();
    const { modelName, schema, process } = model;
    // The counts have to lead statusOf to the wanted state. With two steps, agreed makes 2
    // decisions and status 2, refused makes 1 negative decision and status 3, and waiting makes
    // none and status 1.
    const decisionCount = { waiting: 0, agreed: process.steps.length, refused: 1, withdrawn: 0 }[state];
    // Instance ids leave one digit for the index: staff 511 with index 0 gives 5110. Decisions
    // follow the application at intervals of 1200 seconds, so the second comes 40 minutes after
    // it.
    return {
      ...{ instanceId: staffId * 10 + index, modelId: model.modelId, modelName, schema, process },
      ...{ applicantId: staffId, time, isWithdrawn: state === 'withdrawn' },
      answers: seeds.find(({ id }) => id === model.modelId)?.answer(random, world) ?? {},
      decisions: process.steps.slice(0, decisionCount).map((_, step) => ({
        isAgreed: state === 'agreed',
        comment: state === 'agreed' ? '' : '本月预算已经用完，请下个月再申请。',
        sign: process.isSigned && state === 'agreed' ? `${world.mediaUrl}/production/signatures/${staffId}.png` : '',
        attachments: [],
        time: time + (step + 1) * 1200,
      })),
    };
  });
}
