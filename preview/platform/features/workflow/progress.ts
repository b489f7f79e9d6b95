import type { Application } from './records.ts';

/** 1 in progress, 2 approved, 3 rejected, 4 withdrawn. */
export function statusOf({ isWithdrawn, decisions, process }: Application) {
  if (isWithdrawn) return 4;
  if (decisions.some(({ isAgreed }) => !isAgreed)) return 3;
  return decisions.length < process.steps.length ? 1 : 2;
}

/** The step that has to be decided next, or undefined if none is left. */
export const currentStep = (application: Application) =>
  statusOf(application) === 1 ? application.process.steps[application.decisions.length] : undefined;

/** A task's id from its place: 0 is the applicant's own task, 1 the first step's. */
export const taskIdOf = ({ instanceId }: Application, place: number) => instanceId * 100 + place;

export const placeOf = (taskId: number) => ({ instanceId: Math.floor(taskId / 100), place: taskId % 100 });
