import { createContext, useContext } from 'react';
import { createStore, type StoreApi, type UseBoundStore, useStore } from 'zustand';
import { settings } from '#/settings';
import { isDebug } from '#/utils/build';

/** Who is signed in, as the host reports it. Mixed-case names are those of request headers. */
type Account = {
  /** 1 parent, 2 principal or administrator, 3 other staff; 0 until known. */
  userRole: number;
  /** See `isJointMember`. */
  jointMode: number;
  instId: string;
  instName: string;
  userId: string;
  userName: string;
  userAvatar: string;
  /** The child that the parent has selected in the host. */
  studentId: string;
  studentName: string;
  /** Which app the host is; 3 is the parent app. */
  appType: number;
  Authorization: string;
  Version: string;
  mobile: string;
  /** "test" or "prod". */
  Env: string;
  AcceptLanguage: string;
  isVip: boolean;
  /** Unix seconds; "" until known. */
  vipEndDate: number | string;
  /** An audit account sees no ads. */
  isAuditAccount: boolean;
  /** 0 lets staff type attendance-card numbers. */
  brandCard: number;
};

type Setters = { [Field in keyof Account as `set${Capitalize<Field>}`]: (value: Account[Field]) => void };

export type UserState = Account &
  Setters & {
    /** The balance of the school's wallet, in yuan. `getAccountBalance` loads it (see `userWallet`). */
    balance: number | string;
  };

/** The account that the host reported last. In memory only, because each launch asks the host again. */
const newest = createStore<UserState>()((set) => ({
  userRole: 0,
  jointMode: 0,
  instId: '',
  instName: '',
  userId: '',
  userName: '',
  userAvatar: `${settings.mediaUrl}/production/app/avatar/app_avatar_parent_other.png`,
  studentId: '',
  studentName: '',
  appType: 0,
  Authorization: '',
  Version: '',
  mobile: '',
  Env: isDebug ? 'test' : 'prod',
  AcceptLanguage: 'zh_CN',
  isVip: false,
  vipEndDate: '',
  isAuditAccount: true,
  brandCard: 0,
  balance: '0',

  setUserRole: (userRole) => set({ userRole }),
  setJointMode: (jointMode) => set({ jointMode }),
  setInstId: (instId) => set({ instId }),
  setInstName: (instName) => set({ instName }),
  setUserId: (userId) => set({ userId }),
  setUserName: (userName) => set({ userName }),
  setUserAvatar: (userAvatar) => set({ userAvatar }),
  setStudentId: (studentId) => set({ studentId }),
  setStudentName: (studentName) => set({ studentName }),
  setAppType: (appType) => set({ appType }),
  setAuthorization: (Authorization) => set({ Authorization }),
  setVersion: (Version) => set({ Version }),
  setMobile: (mobile) => set({ mobile }),
  setEnv: (Env) => set({ Env }),
  setAcceptLanguage: (AcceptLanguage) => set({ AcceptLanguage }),
  setIsVip: (isVip) => set({ isVip }),
  setVipEndDate: (vipEndDate) => set({ vipEndDate }),
  setIsAuditAccount: (isAuditAccount) => set({ isAuditAccount }),
  setBrandCard: (brandCard) => set({ brandCard }),
}));

/** The user for whom the page of a component was opened. */
export const PageUser = createContext<UserState | undefined>(undefined);

function usePageUser<Part = UserState>(select = (user: UserState) => user as Part): Part {
  const page = useContext(PageUser);
  return useStore(newest, (now) => select(page ?? now));
}

/**
 * The signed-in user. A component that reads it, as in `userStore((user) => user.studentId)`, gets the user and the child for
 * whom its page was opened, even if the host has changed to others since. `getState` returns those of the host.
 */
export const userStore = Object.assign(usePageUser, newest) as UseBoundStore<StoreApi<UserState>>;

/** Identifies the user and the child. */
export const accountKey = ({ instId, userId, studentId }: UserState) => [instId, userId, studentId].join('/');

/** Calls `reset` when another user signs in or another child is selected: a store then drops the previous data. */
export const onAccountChange = (reset: () => void) =>
  newest.subscribe((user, before) => {
    if (accountKey(user) !== accountKey(before)) reset();
  });

/** `userStore(isStaff)`: teachers, principals and all others who work at the school. */
export const isStaff = ({ userRole }: Pick<Account, 'userRole'>) => userRole > 1;

/** `userStore(isJointMember)`: parents who have the live video and the membership together. */
export const isJointMember = ({ jointMode }: Pick<Account, 'jointMode'>) => jointMode > 0;

/** `userStore(isUser(organizer.userId))`: whether this is the signed-in user's id. False until the host has reported it. */
export const isUser =
  (id: number | string = '') =>
  ({ userId }: Pick<Account, 'userId'>) =>
    userId !== '' && userId === String(id);

/**
 * `userStore(isStaffMember(notice.createUserId))`: whether the signed-in user is the member of staff with this id. A parent can
 * have the same one.
 */
export const isStaffMember = (id?: number | string) => (user: Pick<Account, 'userId' | 'userRole'>) =>
  isStaff(user) && isUser(id)(user);

/** Administrators too. */
export const isPrincipal = ({ userRole }: Pick<Account, 'userRole'>) => userRole === 2;
