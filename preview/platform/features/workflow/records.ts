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

/** Who decides, in which order, and who gets a copy. */
export type Process = {
  steps: Step[];
  copyTo: number[];
  /** Whether everyone who agrees has to sign by hand. */
  isSigned: boolean;
};

/** The step of one colleague. With `isTask` there is work to do, not only a decision to make. */
export type Step = { staffId: number; isTask: boolean };

/** A process that the platform itself defines. The school only chooses who decides. */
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

/** An application. Later changes of its model don't affect it. */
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
