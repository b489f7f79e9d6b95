import { toast } from '#/kit';

const FAILURE_SHOWS = 1500;
let failureEnds = 0;
let failures: string[] = [];

/** The toast for uploads. Different failures that follow each other quickly are shown together. */
export const uploadToast = {
  show: (text = '上传中') => toast.status(text),
  fail(text: string): undefined {
    const shown = performance.now() < failureEnds ? failures : [];
    failures = [...new Set([...shown, text])];
    failureEnds = performance.now() + FAILURE_SHOWS;
    toast.hide();
    toast.middle(failures.join('\n'), FAILURE_SHOWS);
  },
  hide: toast.endStatus,
};
