import type { Id } from '#/services/serviceAddresses';
import type { UserState } from '#/store/userStore';
import type { CheckFlowNode } from './CheckFlow';

/** The user who opens the page of an application. */
export type Viewer = Pick<UserState, 'userId' | 'userRole'>;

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
  /** What the user can do now: withdraw the application, approve or refuse it, or end an approved leave. */
  action?: 'withdraw' | 'decide' | 'end';
};
