import type { FormValues } from '../../../../src/components/designedForms/formSchema.ts';
import type { Schema } from '../form/schema.ts';

/** Something that staff can apply for. */
export type Model = {
  modelId: number;
  modelName: string;
  /** A thing of the icon set. */
  icon: string;
  groupName: string;
  /** 1: in use; 0: switched off. */
  status: 0 | 1;
  schema: Schema;
  process: Process;
};

/** Who decides after whom, and who reads along. */
export type Process = {
  steps: Step[];
  copyTo: number[];
  /** Who agrees signs by hand. */
  isSigned: boolean;
};

/** One colleague's turn. `isTask`: there is something to handle, not only to approve. */
export type Step = { staffId: number; isTask: boolean };

/** A business process of the platform's own: the school says only who decides. */
export type BusinessModel = {
  modelId: number;
  modelName: string;
  icon: string;
  businessCode: string;
  version: number;
  status: 0 | 1;
  /** Missing until the school has configured it. */
  process?: Process;
};

/** Someone has applied. Later changes of the model don't touch it. */
export type Application = Pick<Model, 'modelId' | 'modelName' | 'schema' | 'process'> & {
  instanceId: number;
  applicantId: number;
  time: number;
  answers: FormValues;
  isWithdrawn: boolean;
  /** One for each step that is done. */
  decisions: Decision[];
};

export type Decision = {
  isAgreed: boolean;
  comment: string;
  /** The address of the signature; "" without one. */
  sign: string;
  attachments: { name: string; type: string; url: string }[];
  time: number;
};
