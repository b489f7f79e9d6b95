/** What a screen needs to show something real: who opens it, and the parameters of its link. */
export const parameters: Record<string, { as?: string; link?: string }> = {
  'CommonStack/CreateEditAddress': { link: '&id=1' },
  'CommonStack/SignatureScreen': { link: '&title=家长签名' },
  'CommonStack/VideoPlayerScreen': { link: '&title=视频预览&url=/production/films/kite.mp4' },
  'ContactStack/ClassStudentListScreen': { link: '&classId=101&className=小班-小一班' },
  'ContactStack/InviteScreen': { link: '&type=parents' },
  'ContactStack/StudentDetailScreen': { link: '&studentId=511' },
  'ContactStack/StudentParentDetailScreen': { link: '&id=515&studentId=511' },
  'ContactStack/StudentParentListScreen': { link: '&id=511' },
  'ContactStack/CheckUserEditScreen': { link: '&bizId=2' },
  'EntrustStack/DetailScreen': { link: '&id=1' },
  'EntrustStack/IndexScreen': { as: 'parent' },
  'NoticeStack/NoticeDetailScreen': { as: 'parent', link: '&noticeId=20' },
  'NoticeStack/ParentIndexScreen': { as: 'parent' },
  'NoticeStack/StatisticsScreen': { link: '&noticeId=20&isSign=1' },
  'NoticeStack/StatisticsUserScreen': { link: '&noticeId=15&isSign=1&staffName=教师', as: 'principal' },
  'NoticeStack/TemplateDetailScreen': { link: '&templateId=1' },
};
