/** The pages that albums have in the graduation season, with their names for the user, the hosted page and the platform. */
export const classPages = [
  { label: '班级照片墙', title: '班级照片墙', type: 1, template: 'photoGallery', name: 'photoWall' },
  { label: '班级集体照', title: '班级集体照', type: 2, template: 'groupPhoto', name: 'groupPhoto' },
  { label: '老师视频祝福', title: '老师祝福视频', type: 3, template: 'teacherWish', name: 'blessingVideo' },
] as const;

export type ClassPage = (typeof classPages)[number];
