import { question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl } from '#/services/serviceAddresses';
import type { ClassKey } from './archives';

/** The pages of the graduation season: 1 if the page is on. Its profile has the content, in the hosted page's own format. */
type ClassPageSettings = {
  photoWall: number;
  photoWallProfile: object;
  groupPhoto: number;
  groupPhotoProfile: object;
  blessingVideo: number;
  blessingVideoProfile: object;
};

export const getClassCommonPage = question(
  (params: ClassKey) => ({ url: eduUrl`/v1/archives/growthRecord/mySchDeptPageInfo`, method: 'get', params }),
  // A class that hasn't saved any settings yet may have no record.
  ({ data }: { data?: Partial<ClassPageSettings> }) => data ?? {},
);

/** `setType`: 1 the photo wall, 2 the group photo, 3 the teachers' film. */
export const setClassCommonPage = (
  data: ClassKey & { setStatus: 0 | 1; setType: 1 | 2 | 3; title: string; profile: object },
) => requestClient({ url: eduUrl`/v1/archives/growthRecord/mySchDeptPageInfoSet`, method: 'patch', data });

/** `tmpType`: how many teachers the page shows. */
export type TeacherPage = {
  tmpType: 1 | 2 | 3;
  name: string;
  avatar: string;
  intro: string;
  name2?: string;
  avatar2?: string;
  intro2?: string;
  name3?: string;
  avatar3?: string;
  intro3?: string;
};

/** `page` is undefined if the class has no such page yet. */
export const myTeacherInfo = question(
  (params: ClassKey) => ({ url: eduUrl`/v1/archives/growthRecord/myTeacherInfo`, method: 'get', params }),
  ({ data }: { data?: TeacherPage | null }) => ({ page: data ?? undefined }),
);

export type TeacherPageForm = ClassKey & {
  tmpType: 1 | 2 | 3;
  staffName: string;
  staffAvatar: string;
  intro: string;
  staffName2?: string;
  staffAvatar2?: string;
  intro2?: string;
  staffName3?: string;
  staffAvatar3?: string;
  intro3?: string;
};

export const myTeacherInfoUpdate = (data: TeacherPageForm) =>
  requestClient({ url: eduUrl`/v1/archives/growthRecord/myTeacherInfoUpdate`, method: 'patch', data });
