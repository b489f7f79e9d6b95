import { toast } from '#/kit';

const FAILURE_SHOWS = 1500;
let failureEnds = 0;

/**
 * What the middle toast says of an upload. There is one toast for all: an upload that ends must not wipe the failure of
 * another before it has been read.
 */
export const uploadNotice = {
  show: (text = '上传中') => toast.middle(text, 3000),
  fail(text: string): undefined {
    toast.hide();
    toast.middle(text, FAILURE_SHOWS);
    failureEnds = Date.now() + FAILURE_SHOWS;
  },
  hide() {
    if (Date.now() >= failureEnds) toast.hide();
  },
};
