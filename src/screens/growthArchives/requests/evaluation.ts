import { question, withLists } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import type { ClassKey } from './archives';

/** The template that a class uses: 1 小班, 2 中班, 3 大班, 0 none. */
export const evalTplInfo = question(
  (params: ClassKey) => ({
    url: eduUrl`/v1/archives/growthRecord/evalTplInfo`,
    method: 'get',
    params,
  }),
  ({ evalGrade }: { evalGrade?: number }) => evalGrade ?? 0,
);

export const evalTplUpdate = (data: ClassKey & { evalGrade: number }) =>
  requestClient({ url: eduUrl`/v1/archives/growthRecord/evalTplUpdate`, method: 'patch', data });

export type EvaluationTopic = {
  topicId: Id;
  /** 1 is rated by an option, 2 is the teacher's comment. */
  type: number;
  /** Rated topics are grouped by subject. */
  subject: string;
  name: string;
  evaluationOption?: { optionId: Id; optionName: string; score: number }[] | null;
  /** Has to be sent back with each answer. */
  grade: number;
};

/** The topics of a class, or of a grade's template. */
export const evaluationTopic = question(
  (params: { deptId: Id } | { grade: number }) => ({
    url: eduUrl`/v1/archives/growthRecord/evaluationTopic`,
    method: 'get',
    params,
  }),
  (answer: { evaluationTopic?: EvaluationTopic[] }) => answer.evaluationTopic ?? [],
);

/** For a comment, `optionId` is "". */
export type EvaluationAnswer = { topicId: Id; optionId: Id; content: string };

/** `code` "2000004": the class has no template yet. */
type StudentEvaluation = { code?: string; evaluationResult?: EvaluationAnswer[] };

export const studentEvaluation = question(
  (params: { deptId: Id; archivesId: Id }) => ({
    url: eduUrl`/v1/archives/growthRecord/studentEvaluation`,
    method: 'get',
    params,
  }),
  (evaluation: StudentEvaluation) => withLists(evaluation, 'evaluationResult'),
);

/** For a comment, `score` is null. */
export const studentEvaluationUpdate = (
  data: EvaluationAnswer & { archivesId: Id; score: number | null; grade: number },
) => requestClient({ url: eduUrl`/v1/archives/growthRecord/studentEvaluationUpdate`, method: 'patch', data });

/** Makes the report's page in the child's archive. */
export const createEvaluationReport = (data: { deptId: Id; archivesId: Id }) =>
  requestClient({ url: eduUrl`/v1/archives/growthRecord/createEvaluationReport`, method: 'post', data });

/** Ready-made comments of one kind. */
export const evaluateTextListApi = question(
  (params: { type: number }) => ({
    url: eduUrl`/v1/archives/growthRecord/commentLibrary`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  ({ comment }: { comment?: { id: Id; content?: unknown }[] }) =>
    (comment ?? [])
      .filter((each) => 'content' in each)
      .map(({ id, content }) => ({ id, content: typeof content === 'string' ? content.trim() : '' })),
);
