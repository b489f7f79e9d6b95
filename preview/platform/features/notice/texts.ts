/** A notice that the school has published. Its text is in the markup of `richText`. */
export type Text = {
  /** Links and journeys use it, so never change it. A new notice needs a new id below 100. */
  id: number;
  /**
   * For a link it is also passed on as the title of the stored article page.
   */
  title: string;
  /** The publisher's account, or the name of the class whose teacher publishes it. */
  by: string;
  /**
   * Counted back from the world's clock, with 0 for today. It also steers the invented readers: at
   * 4 days the chance of reading is 0.45 + 4 × 0.05 = 0.65, people with an account have read
   * nothing newer than 3 days, and they have signed nothing that is 10 days old or newer.
   */
  daysAgo: number;
  /** A thing of the icon set, for the cover; without one the notice has no cover. */
  cover?: string;
  /** For whom it is: class names, or accounts of families or of staff. The whole school if left out. */
  classes?: string[];
  /**
   * Accounts of parents. The notice is then addressed to their children, so the scope holds
   * student ids. It is ignored if classes is set.
   */
  families?: string[];
  /**
   * Accounts of staff, looked at only if neither classes nor families is set. An empty list still
   * counts as set and would address nobody, not the whole school.
   */
  colleagues?: string[];
  /**
   * Asks the addressees to sign. Invented signatures appear only on published notices, so one
   * awaiting review has none even with this set.
   */
  isSign?: true;
  /**
   * Keeps the notice on top with an end time seven days after its publication. That end time is
   * filled in for the other notices too, but their isTop is 0.
   */
  isTop?: true;
  /**
   * Makes the notice a link: its text becomes an article page, and the content is what storing
   * that page returns. The page has one fixed path, which suits the single link here, notice 14; a
   * second one would need a path of its own.
   */
  isLink?: true;
  /** Days ago. */
  updated?: number;
  /** 2 awaits review, 3 was rejected. */
  status?: 2 | 3;
  /** Shows the school as the sender. */
  fromSchool?: true;
  /**
   * Becomes the notice's backgroundId, or 0 if left out.
   */
  backdrop?: number;
  /**
   * Becomes the notice's musicId, or 0 if left out. It does not depend on backdrop, though the
   * texts here set both or neither.
   */
  song?: number;
  /**
   * Numbers in braces, such as {9}, are left in place for richText, which receives the publication
   * time along with the text. Lines start at the left margin because indentation would become part
   * of the text.
   */
  text: string;
};

/**
 * The order here is the order in which the world's notices are made. Published ones come first,
 * from the newest to the oldest, followed by three that await review and one that was rejected.
 * Ids do not follow this order, but they set the minute of publication, so of two notices from the
 * same day the higher id is the later one. Ids 1 to 24 are all taken, which makes 25 the next free
 * one. The value of by must match a staff account or a class with a teacher, or the world cannot
 * be made.
 */
export const texts: Text[] = [
  {
    id: 22,
    title: '亲子运动会邀请函：一起动起来！',
    by: 'principal',
    daysAgo: 0,
    cover: 'soccer-ball',
    isSign: true,
    isTop: true,
    fromSchool: true,
    backdrop: 3,
    song: 6,
    text: `亲爱的家长朋友们：
为了让孩子感受运动的快乐，也为了给忙碌的您留一段专属的亲子时光，我园将于**{9}上午9:00**举办亲子运动会。
![soccer-ball]
## 活动安排
- 小班组：小脚踩大脚、滚球接力
- 中班组：两人三足、彩虹伞
- 大班组：拔河、亲子接力赛
## 温馨提示
1. 请给孩子穿运动鞋和园服，带好水壶。
1. 每个家庭由一至两位家长陪同参加。
1. 如遇下雨，活动顺延一周。
请您阅读后**签字确认**，方便老师统计人数。期待与您和宝贝相见！`,
  },
  {
    id: 19,
    title: '本周五提前离园的通知',
    by: 'principal',
    daysAgo: 1,
    cover: 'alarm-clock',
    fromSchool: true,
    text: `各位家长：
因园内供水管道检修，**{3}下午15:00**提前离园，请您合理安排接送时间。
确有困难无法提前来接的家庭，请与班级老师联系，我们会安排值班老师陪伴孩子到16:30。
给您带来不便，敬请谅解。`,
  },
  {
    id: 20,
    title: '小一班家长会通知',
    by: 'teacher',
    daysAgo: 1,
    cover: 'clipboard',
    classes: ['小一班'],
    isSign: true,
    text: `各位家长：
孩子们入园已经有一段时间了，我们想和您聊聊他们的变化，也听听您的想法。
- 时间：**{6}下午16:00**，约一小时
- 地点：小一班活动室
- 内容：近期生活与学习情况、下阶段计划、自由交流
请每个家庭派一位家长参加，并在{4}前签字确认。`,
  },
  {
    id: 18,
    title: '呼吸道疾病高发期，请这样保护孩子',
    by: 'nurse',
    daysAgo: 2,
    cover: 'face-with-medical-mask',
    text: `各位家长：
近期早晚温差较大，是呼吸道疾病的高发期。保健室提醒您：
1. 每天入园前为孩子测量体温，**超过37.3℃请在家休息**。
1. 保证睡眠，多喝温水，饮食清淡。
1. 勤洗手，居室每天通风两次。
1. 孩子咳嗽、发热时，请及时就医并告知班级老师。
![soap]
园内每天对活动室、玩具和餐具进行消毒，请您放心。`,
  },
  {
    id: 16,
    title: '请为孩子准备一套换洗衣物',
    by: 'teacher',
    daysAgo: 3,
    cover: 't-shirt',
    classes: ['小一班'],
    updated: 1,
    text: `各位家长：
小朋友户外活动时容易出汗，玩水时也会弄湿衣服。请为孩子准备一套换洗衣物：
- 内衣、长裤、袜子各一件
- 装在布袋里，**写上姓名**
- 每周五带回清洗，周一带来
已经准备好的家庭不用重复准备。谢谢您的配合！`,
  },
  {
    id: 17,
    title: '中二班种植园开播啦',
    by: 'otherTeacher',
    daysAgo: 3,
    cover: 'seedling',
    classes: ['中二班'],
    backdrop: 1,
    song: 2,
    text: `各位家长：
本周我们和孩子们一起在种植园里播下了小白菜和萝卜的种子。
![seedling]
接下来的一个月，孩子们会轮流浇水、测量、画观察日记。欢迎您在家也和孩子种一盆，聊一聊：**种子为什么会发芽？**`,
  },
  {
    id: 14,
    title: '食堂小课堂：陪孩子爱上蔬菜',
    by: 'nurse',
    daysAgo: 4,
    cover: 'carrot',
    isLink: true,
    text: `很多孩子不爱吃蔬菜，并不是挑食，而是还不熟悉它的味道。研究发现，一种新食物平均要出现**十次左右**，孩子才愿意接受。
![carrot]
## 三个小办法
1. 让孩子参与：洗菜、掰豆角、撕生菜，亲手做的总是更香。
1. 换个样子：胡萝卜切成小花，西兰花叫作“小树”。
1. 大人先吃：不催、不夸张，自己吃得香就好。
不要把蔬菜和奖励绑在一起，“吃完青菜才能吃糖”会让孩子觉得青菜不好吃。`,
  },
  {
    id: 15,
    title: '下周教研活动安排',
    by: 'principal',
    daysAgo: 4,
    cover: 'books',
    colleagues: ['teacher', 'otherTeacher', 'nurse'],
    isSign: true,
    text: `各位老师：
下周教研主题为**“区域活动中的观察与支持”**，安排如下：
- {4}中午12:40，会议室，小班组
- {5}中午12:40，会议室，中班组
请每位老师带一份观察记录，并签字确认已知晓。`,
  },
  {
    id: 13,
    title: '绘本漂流活动开始了',
    by: 'teacher',
    daysAgo: 5,
    cover: 'open-book',
    classes: ['小一班'],
    backdrop: 2,
    song: 10,
    text: `各位家长：
从本周起，每位小朋友每周五可以带一本绘本回家，下周一带回幼儿园。
![open-book]
- 每天陪孩子读十五分钟
- 读完请孩子说一说最喜欢哪一页
- 请一起爱护图书，破损了我们一起来修补
让书在小朋友之间旅行，让故事在您的怀里发生。`,
  },
  {
    id: 11,
    title: '消防演练告家长书',
    by: 'principal',
    daysAgo: 6,
    cover: 'fire-engine',
    fromSchool: true,
    text: `各位家长：
为提高孩子的自我保护能力，我园将于**{3}上午10:00**进行消防疏散演练，届时会响起警报声。
![fire-engine]
请您提前告诉孩子：这是一次练习，不用害怕；听到警报，**弯腰、捂鼻、跟着老师走**。
演练期间（10:00至10:30）园门暂停进出，请勿在此时接送。`,
  },
  {
    id: 10,
    title: '小朋友的接送卡已补办，请来领取',
    by: 'teacher',
    daysAgo: 7,
    cover: 'clipboard',
    families: ['parent'],
    text: `家长您好：
孩子补办的接送卡已经制好，请在离园时到小一班领取。旧卡已停用，找到后请交还给老师。`,
  },
  {
    id: 9,
    title: '大班幼小衔接讲座',
    by: '大一班',
    daysAgo: 8,
    cover: 'backpack',
    classes: ['大一班', '大二班', '大三班'],
    isSign: true,
    text: `各位大班家长：
上小学要准备什么？我们邀请了附近小学的老师来和大家聊一聊。
- 时间：**{7}下午15:30**
- 地点：三楼多功能厅
- 主题：作息、专注力与生活自理，比提前学拼音更重要
座位有限，请签字报名。`,
  },
  {
    id: 8,
    title: '园服尺码登记',
    by: 'principal',
    daysAgo: 10,
    cover: 'coat',
    fromSchool: true,
    updated: 9,
    text: `各位家长：
园服开始登记尺码。试穿样衣放在一楼大厅，接送时可以带孩子试穿。
- 登记截止：{7}
- 园服自愿订购，**不作统一要求**
- 孩子长得快，建议选大一码`,
  },
  {
    id: 7,
    title: '家长委员会成员招募',
    by: 'principal',
    daysAgo: 12,
    cover: 'handshake',
    fromSchool: true,
    text: `各位家长：
家长委员会是家园之间的桥梁。每班招募两名成员，参与膳食监督、活动策划和安全巡查。
如果您热心、细心，每月能抽出半天时间，欢迎向班级老师报名。`,
  },
  {
    id: 6,
    title: '午睡被褥带回清洗',
    by: 'teacher',
    daysAgo: 13,
    cover: 'teddy-bear',
    classes: ['小一班'],
    text: `各位家长：
本周五请将孩子的被褥带回家清洗、晾晒，周一带回幼儿园。请检查被套上的姓名贴是否还在。`,
  },
  {
    id: 5,
    title: '小二班自然材料征集',
    by: '小二班',
    daysAgo: 14,
    cover: 'fallen-leaf',
    classes: ['小二班'],
    text: `各位家长：
美工区要上新啦！请和孩子在散步时一起收集：
- 落叶、松果、小石子
- 洗净的贝壳、干净的树枝
装进纸袋，周一带到班级。**捡来的才算宝贝，请不要购买。**`,
  },
  {
    id: 4,
    title: '中班组参观图书馆',
    by: '中一班',
    daysAgo: 15,
    cover: 'bus',
    classes: ['中一班', '中二班', '中三班'],
    isSign: true,
    text: `各位家长：
**{5}上午**中班组将乘校车参观区图书馆，11:00前返园。
![bus]
每辆车有三位老师陪同，全程系好安全带。请给孩子穿园服、带水壶。不参加的孩子留园活动。
参加请签字确认。`,
  },
  {
    id: 3,
    title: '幼儿园开放日回顾',
    by: 'principal',
    daysAgo: 18,
    cover: 'camera-with-flash',
    fromSchool: true,
    backdrop: 3,
    song: 1,
    text: `各位家长：
感谢二百多位家长走进课堂，和孩子一起做操、做点心、做游戏。
![party-popper]
![dumpling]
![artist-palette]
大家留在意见簿上的四十多条建议，我们逐条讨论过了：增加离园时段的停车引导、每周公布两次食谱照片，从下周开始执行。`,
  },
  {
    id: 2,
    title: '接送车辆请勿停在消防通道',
    by: 'principal',
    daysAgo: 21,
    cover: 'police-car-light',
    text: `各位家长：
近期接送时段门口车辆较多，消防通道多次被占用。请您将车停在东侧停车场，步行两分钟即可到园。
孩子的安全，需要我们一起守护。`,
  },
  {
    id: 1,
    title: '新学期作息时间表',
    by: 'principal',
    daysAgo: 40,
    cover: 'calendar',
    fromSchool: true,
    text: `各位家长：
新学期作息如下，请您准时接送：
- 7:50至8:30　入园、晨检
- 8:30至9:00　早餐
- 9:00至11:00　集体与户外活动
- 11:20至12:00　午餐
- 12:20至14:30　午睡
- 14:30至16:30　点心、游戏
- 16:30至17:00　离园`,
  },
  {
    id: 23,
    title: '年度健康体检通知',
    by: 'nurse',
    daysAgo: 0,
    cover: 'thermometer',
    isSign: true,
    status: 2,
    text: `各位家长：
区妇幼保健院的医生将于**{7}上午**来园为孩子体检，项目有身高、体重、视力、口腔和血常规。
- 当天请空腹入园，园内准备了体检后的早餐
- 请带好儿童保健手册
不参加的家庭请告知班级老师，参加请签字。`,
  },
  {
    id: 24,
    title: '小一班户外写生活动',
    by: 'teacher',
    daysAgo: 0,
    cover: 'artist-palette',
    classes: ['小一班'],
    isSign: true,
    status: 2,
    text: `各位家长：
**{4}上午**我们将带孩子到园旁的小公园写生，步行五分钟，三位老师全程陪同。
请给孩子穿不怕脏的衣服。同意参加请签字。`,
  },
  {
    id: 21,
    title: '中二班集体生日会',
    by: 'otherTeacher',
    daysAgo: 1,
    cover: 'birthday-cake',
    classes: ['中二班'],
    status: 2,
    backdrop: 3,
    song: 3,
    text: `各位家长：
本月有四位小朋友过生日，我们将在**{3}下午**为他们举办集体生日会，蛋糕由食堂制作。
![birthday-cake]
请不要另外准备礼物，一张孩子亲手画的贺卡最珍贵。`,
  },
  {
    id: 12,
    title: '班级聚餐费用收取',
    by: 'teacher',
    daysAgo: 6,
    classes: ['小一班'],
    status: 3,
    text: `各位家长：
期末班级聚餐每个家庭收取100元，请转给班级老师。`,
  },
];
