import type { FormValues } from '../../../../src/components/designedForms/formSchema.ts';
import type { PersonKey } from '../../core/account.ts';
import type { Schema } from './schema.ts';

/** A form that the school has designed. */
export type Form = {
  instanceId: number;
  instanceName: string;
  /** A thing of the icon set. */
  icon: string;
  cateId: number;
  schema: Schema;
  /** 1: in use; 0: switched off. */
  status: 0 | 1;
  /** Who fills it in: 1 families, 2 the staff, 3 everybody. */
  audience: 1 | 2 | 3;
  /** 0: everybody can submit it only once. */
  isRepeat: 0 | 1;
  /** When it closes, in Unix seconds; 0 for never. */
  endTime: number;
};

/** What someone has submitted. It keeps the questions as they were then. */
export type Submission = {
  id: number;
  instanceId: number;
  submitter: PersonKey;
  userName: string;
  time: number;
  schema: Schema;
  answers: FormValues;
};
