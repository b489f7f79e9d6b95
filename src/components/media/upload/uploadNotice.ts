import { toast } from '#/kit';

const FAILURE_SHOWS = 1500;
let failureEnds = 0;
let failures: string[] = [];

/**
 * What the middle toast says of an upload. There is one toast for all: an upload that ends must not wipe the failure of
 * another before it has been read, and two that fail for two reasons are told together.
 */
export const uploadNotice = {
  show: (text = '上传中') => toast.middle(text, 3000),
  fail(text: string): undefined {
    const shown = Date.now() < failureEnds ? failures : [];
    failures = [...new Set([...shown, text])];
    failureEnds = Date.now() + FAILURE_SHOWS;
    toast.hide();
    toast.middle(failures.join('\n'), FAILURE_SHOWS);
  },
  hide() {
    if (Date.now() >= failureEnds) toast.hide();
  },
};
