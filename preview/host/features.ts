import type { ScreenName, StackName } from '../../src/components/navigation/routes.ts';

/** A stack, or one of its screens. */
type Link = { [Stack in StackName]: Stack | `${Stack}?initialRoute=${ScreenName<Stack>}` }[StackName];

type Feature = { title: string; icon: string; link: Link; for?: 'parent' | 'teacher' };

/** The home's entries: every feature can be reached from here. */
export const features: Feature[] = [
  { title: '考勤', icon: 'spiral-calendar', link: 'AttendanceTab' },
  { title: '考勤申请', icon: 'clipboard', link: 'AttendanceStack?initialRoute=ApplyRecordScreen' },
  { title: '出入园统计', icon: 'school', link: 'AttendanceStack?initialRoute=EnterLeaveScreen', for: 'teacher' },
  { title: '校园公告', icon: 'loudspeaker', link: 'NoticeStack', for: 'teacher' },
  { title: '校园公告', icon: 'loudspeaker', link: 'NoticeStack?initialRoute=ParentIndexScreen', for: 'parent' },
  { title: '通讯录', icon: 'notebook', link: 'ContactStack', for: 'teacher' },
  { title: '宝贝资料', icon: 'notebook', link: 'ContactStack?initialRoute=EditStudentInfoScreen', for: 'parent' },
  { title: '学生管理', icon: 'backpack', link: 'ContactStack?initialRoute=StudentContactScreen', for: 'teacher' },
  { title: '人脸录入', icon: 'smiling-face-with-smiling-eyes', link: 'FaceStack', for: 'teacher' },
  {
    title: '人脸录入',
    icon: 'smiling-face-with-smiling-eyes',
    link: 'FaceStack?initialRoute=ParentFaceScreen',
    for: 'parent',
  },
  { title: '待审核', icon: 'inbox-tray', link: 'ApprovalStack', for: 'teacher' },
  { title: '业务设置', icon: 'gear', link: 'ManagementStack', for: 'teacher' },
  { title: '校园食谱', icon: 'green-salad', link: 'RecipeStack' },
  { title: '亲友团', icon: 'house-with-garden', link: 'FriendsStack', for: 'parent' },
  { title: '视频服务', icon: 'video-camera', link: 'TavrelStack' },
  { title: '成长档案', icon: 'seedling', link: 'GrowthArchivesStack', for: 'teacher' },
  { title: '成长档案', icon: 'seedling', link: 'GrowthArchivesStack?initialRoute=ParentIndexScreen', for: 'parent' },
  { title: '设备商城', icon: 'shopping-cart', link: 'HardwareStack', for: 'teacher' },
  { title: '合同', icon: 'scroll', link: 'ContractStack', for: 'teacher' },
  { title: '审批', icon: 'memo', link: 'WorkflowStack', for: 'teacher' },
  { title: '校园钱包', icon: 'purse', link: 'WalletStack', for: 'teacher' },
  { title: '小红花', icon: 'hibiscus', link: 'PointStack' },
  { title: '会员中心', icon: 'crown', link: 'MemberStack', for: 'parent' },
  { title: '小红花活动', icon: 'party-popper', link: 'ActivityStack' },
  { title: '亲子任务', icon: 'teddy-bear', link: 'BabyTaskStack', for: 'parent' },
  { title: '亲子任务', icon: 'teddy-bear', link: 'BabyTaskStack?initialRoute=TeacherIndexScreen', for: 'teacher' },
  { title: '喂药委托', icon: 'pill', link: 'MedicineStack' },
  { title: '家园联系册', icon: 'love-letter', link: 'CommBookStack' },
  { title: '自定义表单', icon: 'page-with-curl', link: 'FormStack' },
  { title: '发现', icon: 'magnifying-glass-tilted-left', link: 'DiscoverStack' },
  { title: '周计划', icon: 'sun-behind-small-cloud', link: 'WeeklyPlanStack' },
  { title: '晨检', icon: 'thermometer', link: 'CheckUpStack', for: 'teacher' },
  { title: '绘本馆', icon: 'books', link: 'BookStack' },
  { title: '饮水', icon: 'droplet', link: 'DrinkWaterStack' },
  { title: '在园时光', icon: 'framed-picture', link: 'AlbumStack', for: 'parent' },
  { title: '嘱托', icon: 'open-book', link: 'EntrustStack' },
  { title: 'AI助手', icon: 'robot', link: 'AIStack', for: 'teacher' },
  { title: '会议纪要', icon: 'studio-microphone', link: 'MeetStack', for: 'teacher' },
  { title: '倾听记录', icon: 'headphone', link: 'ListeningStack', for: 'teacher' },
  { title: '选择班级', icon: 'balloon', link: 'CommonStack?initialRoute=SelectClassScreen', for: 'teacher' },
  { title: '控件示例', icon: 'puzzle-piece', link: 'ExampleStack' },
  { title: '控件库', icon: 'toolbox', link: 'ExampleStack?initialRoute=GalleryScreen' },
];
