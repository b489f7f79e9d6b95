import type { Id } from '#/services/serviceAddresses';
import type { CheckFlowNode } from './CheckFlow';

/** A leave or a fill-card, as its page shows it. */
export type Application = {
  id: Id;
  type: number;
  status: number;
  username: string;
  className: string;
  avatar: string;
  facts: (readonly [label: string, text: string])[];
  picture: string;
  /** How many fill-cards the applicant has asked for this month. */
  monthCount?: number;
  flow: CheckFlowNode[];
  /** What its viewer can do now: take it back, pass or refuse it, or end a leave that has been approved. */
  offer?: 'withdraw' | 'decide' | 'end';
};
