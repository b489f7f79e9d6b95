/** A template's id is its position, from 1: add new ones at the end. */
type Template = {
  /**
   * Templates that belong together must spell this alike: the type is plain text, so a misspelt
   * category still compiles. The ones in use are 放假, 活动, 健康 and 安全.
   */
  category: string;
  /**
   * Without a title this is also the notice's title, as for 临时停课 and 集体生日会, so it has to read well
   * in both places.
   */
  name: string;
  /** The notice's title, if it differs from the template's name. */
  title?: string;
  /** A thing of the icon set; without one the template has no cover. */
  cover?: string;
  /** In the markup of `richText`. */
  text: string;
};

/**
 * Builds a holiday template from its four varying parts. For 元旦 the name becomes 元旦放假, the title
 * 元旦放假通知, and days, given as a Chinese numeral, reads 共三天. The summer and winter holidays pass a
 * blank ＿ instead, to be filled in like the dates. The cover is used twice, as the cover and as a
 * picture inside the text. The text starts at the left margin because a template literal keeps
 * every space of indentation. Calls to this function fill positions 1 to 10 of the list, so
 * another holiday placed among them would shift the ids of all that follow.
 */
const holiday = (name: string, cover: string, wish: string, days: string): Template => ({
  category: '放假',
  name: `${name}放假`,
  title: `${name}放假通知`,
  cover,
  text: `各位家长：
根据国家法定节假日安排，结合我园实际，${name}放假安排如下：
- 放假时间：**＿月＿日至＿月＿日，共${days}天**
- 返园时间：＿月＿日，请按时送孩子入园
## 温馨提示
1. 外出游玩注意交通安全，不让孩子离开视线。
1. 保持规律作息，饮食清淡，少吃零食。
1. 假期结束前一天，请帮助孩子调整作息。
![${cover}]
${wish}`,
});

/** The templates from which a notice can be started. */
export const templates: Template[] = [
  holiday('元旦', 'party-popper', '祝您和孩子新年快乐，万事如意！', '三'),
  holiday('春节', 'firecracker', '祝您和孩子新春快乐，阖家团圆！', '八'),
  holiday('清明节', 'umbrella-with-rain-drops', '愿您在春光里，带孩子看看新绿。', '三'),
  holiday('劳动节', 'hammer-and-wrench', '向每一位辛勤的劳动者致敬！', '五'),
  holiday('端午节', 'rice-ball', '祝您和孩子端午安康！', '三'),
  holiday('儿童节', 'balloon', '祝每一位大朋友和小朋友节日快乐！', '一'),
  holiday('中秋节', 'moon-cake', '祝您和孩子中秋快乐，花好月圆！', '三'),
  holiday('国庆节', 'rocket', '祝福祖国，祝您假期愉快！', '七'),
  holiday('暑期', 'sun-with-face', '愿孩子度过一个快乐充实的夏天！', '＿'),
  holiday('寒假', 'snowman', '愿孩子度过一个温暖快乐的冬天！', '＿'),
  {
    category: '放假',
    name: '临时停课',
    cover: 'cloud-with-rain',
    text: `各位家长：
接气象部门预警，为保障孩子安全，我园＿月＿日停课一天，返园时间另行通知。
请您照看好孩子，减少外出。`,
  },
  {
    category: '活动',
    name: '家长会',
    title: '家长会邀请',
    cover: 'handshake',
    text: `各位家长：
诚邀您参加本学期家长会，一起聊聊孩子的成长。
- 时间：**＿月＿日下午＿时**
- 地点：班级活动室
请每个家庭派一位家长参加，并提前安排好时间。`,
  },
  {
    category: '活动',
    name: '亲子运动会',
    title: '亲子运动会邀请函',
    cover: 'soccer-ball',
    text: `亲爱的家长朋友们：
我园将举办亲子运动会，邀请您和孩子一起动起来！
![soccer-ball]
- 时间：**＿月＿日上午＿时**
- 地点：幼儿园操场
1. 请穿运动鞋和便于活动的衣服。
1. 带好水壶和汗巾。`,
  },
  {
    category: '活动',
    name: '外出参观',
    title: '外出参观活动通知',
    cover: 'bus',
    text: `各位家长：
为开阔孩子的视野，我们将组织外出参观。
- 时间：**＿月＿日上午**
- 地点：＿＿＿＿
- 交通：校车，全程老师陪同
同意孩子参加，请签字确认。`,
  },
  {
    category: '活动',
    name: '集体生日会',
    cover: 'birthday-cake',
    text: `各位家长：
本月过生日的小朋友有＿位，我们将为他们举办集体生日会。
![birthday-cake]
一张孩子亲手画的贺卡，就是最好的礼物。`,
  },
  {
    category: '健康',
    name: '传染病预防',
    title: '传染病预防提示',
    cover: 'soap',
    text: `各位家长：
近期是传染病高发期，请和我们一起做好预防：
1. 勤洗手、多通风、少去人多的地方。
1. 孩子发热、出疹、呕吐时，**请在家休息并告知老师**。
1. 痊愈后凭医院证明返园。`,
  },
  {
    category: '健康',
    name: '健康体检',
    title: '幼儿健康体检通知',
    cover: 'thermometer',
    text: `各位家长：
**＿月＿日**医生将来园为孩子体检，项目有身高、体重、视力、口腔。
请带好儿童保健手册，不参加的家庭请提前告知老师。`,
  },
  {
    category: '健康',
    name: '爱牙护齿',
    title: '爱牙护齿小贴士',
    cover: 'toothbrush',
    text: `各位家长：
乳牙的健康会影响恒牙。请每天早晚陪孩子刷牙，**每次两分钟**，睡前刷牙后不再进食，每半年检查一次。`,
  },
  {
    category: '安全',
    name: '接送安全',
    title: '接送安全提醒',
    cover: 'vertical-traffic-light',
    text: `各位家长：
1. 请按时接送，由固定的家人持接送卡进园。
1. 委托他人接送，请提前告知班级老师。
1. 乘车请使用安全座椅，骑行请戴好头盔。`,
  },
  {
    category: '安全',
    name: '防溺水',
    title: '防溺水告家长书',
    cover: 'droplet',
    text: `各位家长：
天气转热，请**不要让孩子独自靠近水边**，家中浴缸、水桶用后及时倒空。游泳时请全程陪同，保持一臂距离。`,
  },
  {
    category: '安全',
    name: '居家安全',
    title: '居家安全提醒',
    text: `各位家长：
请检查家中的窗户、插座和燃气，把药品、刀具和小零件放在孩子够不到的地方。`,
  },
];
