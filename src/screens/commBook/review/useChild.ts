import type { Id } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';

/** Whose reviews a page shows. What a parent writes is always about the page's own child, whichever one a link names. */
export const useChild = (named: Id = '') => userStore((user) => user.studentId) || named;
