import { toast } from '#/kit';

const FAILURE_TIME = 1500;
let failureEndsAt = 0;
let failures: string[] = [];

/** The toast for uploads. Different failures that follow each other quickly are shown together. */
export const uploadToast = {
  show: (text = '上传中') => toast.status(text),
  fail(text: string): undefined {
    const shown = performance.now() < failureEndsAt ? failures : [];
    failures = [...new Set([...shown, text])];
    failureEndsAt = performance.now() + FAILURE_TIME;
    toast.hide();
    toast.middle(failures.join('\n'), FAILURE_TIME);
  },
  hide: toast.endStatus,
};
