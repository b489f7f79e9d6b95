import type { ApprovalInstanceDetail } from '#/screens/workflow/requests/applications';
import { listOf, maybeEmpty, nonEmpty, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id, webUrl, withLogin } from '#/services/serviceAddresses';

// The school's own forms. Times are Unix seconds.

export type CustomForm = {
  instanceId: Id;
  instanceName: string;
  iconUrl: string;
  /** 1: in use; 0: switched off. */
  status: number;
  /** How often the form was submitted; only if `getForm` was called with `isSubmit`. */
  submitNum?: number;
};

/** All forms of the school; with `isSubmit` 1, each has its `submitNum`. */
export const getForm = question(
  (params: { isSubmit?: 1 }) => ({
    url: eduUrl`/v1/affairs/customform`,
    method: 'get',
    params: { ...params, page: 1, perPage: 10_000 },
  }),
  listOf<CustomForm>,
);

export type FormInfo = CustomForm & {
  /** 0: each user can submit the form only once. */
  isRepeat: number;
  /** When it closes; 0 or missing for never. */
  endTime?: number;
};

export const getFormInfo = question(
  (id: Id) => ({ url: eduUrl`/v1/affairs/customform/${id}`, method: 'get', params: { id } }),
  nonEmpty<FormInfo>,
);

export type Category = { cateId?: Id; cateName?: string };

/** `form` is a `FormSchema` as JSON. */
export type PendingForm = CustomForm & Category & { form: string };

/** The forms that the user may fill in. */
export const getPendingSubmitList = question(
  () => ({ url: eduUrl`/v1/affairs/customform/accessible-forms`, method: 'get' }),
  listOf<PendingForm>,
);

export type FormTemplate = Category & { id: Id; name: string; iconUrl: string };

export const getFormTemplate = question(
  () => ({ url: eduUrl`/v1/affairs/customform/template`, method: 'get' }),
  listOf<FormTemplate>,
);

export const changeFormStatus = (data: { id: Id; status: 0 | 1 }) =>
  requestClient({ url: eduUrl`/v1/affairs/customform/status/${data.id}`, method: 'patch', data });

export const deleteForm = (id: Id) => requestClient({ url: eduUrl`/v1/affairs/customform/${id}`, method: 'delete' });

export type FormSubmission = {
  /** Called `submitId` everywhere else. */
  id: Id;
  instanceId: Id;
  instanceName: string;
  iconUrl: string;
  submitTime: Id;
  submitUserName: string;
  /** A `FormSchema` and its `FormValues`, both as JSON. */
  form: string;
  content: string;
};

/** The submissions of one user, or of one form; `submitUser` "" stands for everybody. */
export const getFormList = question(
  (
    params:
      | { submitUser: Id; page: number; perPage: number }
      | { submitUser: Id; page: number; pageSize: number; instanceId: Id },
  ) => ({ url: eduUrl`/v1/affairs/customform/submit`, method: 'get', params }),
  listOf<FormSubmission>,
);

export const getSubmitDetail = question(
  (submitId: Id) => ({ url: eduUrl`/v1/affairs/customform/submit/${submitId}`, method: 'get' }),
  nonEmpty<ApprovalInstanceDetail>,
);

export const cancelSubmit = (submitId: Id) =>
  requestClient({ url: eduUrl`/v1/affairs/customform/submit/${submitId}`, method: 'delete' });

/** `isSubmit`: -1 the user has nothing to submit; 1 the user has submitted the form, at `lastTime`; 0 or missing: not yet. */
export type FormSubmitStatus = { isSubmit?: number; lastTime?: number };

export const getSubmitStatus = question(
  (instanceId: Id) => ({
    url: eduUrl`/v1/affairs/customform/submit/isSubmit`,
    method: 'get',
    params: { instanceId },
  }),
  maybeEmpty<FormSubmitStatus>,
);

/** Creates a PDF from the print page of a submission, and returns the PDF's URL. */
export const getPdf = question(
  (submitId: Id) => ({
    url: webUrl`/api/form/pdf`,
    method: 'get',
    // A getter, so that the URL has the current token even when the request is repeated after the login was renewed.
    get params() {
      return { url: withLogin(webUrl`/form/pdf?submitId=${submitId}`) };
    },
  }),
  (pdf: { url?: string }) => pdf.url || undefined,
);

/** A picture, as a data URL: "data:image/png;base64,…". */
export const getQRcodeBase64 = question(
  (params: { instanceId: Id; instanceName: string }) => ({ url: webUrl`/api/form/qrcode`, method: 'get', params }),
  ({ data }: { data: string }) => data,
);
