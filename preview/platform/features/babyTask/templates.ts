import { richText } from '../../core/richText.ts';
import type { World } from '../../core/world.ts';

/** A template from which teachers start a task. Its id is its position, from 1 on: add new ones at the end. */
type Template = {
  category: string;
  title: string;
  /** Things of the icon set: the first is on the cover. */
  things: string[];
  /** How many days it takes, and how often each child checks in. */
  days: number;
  times: number;
  /** How often schools have used it. */
  uses: number;
  /** For which ages: 1 托幼 to 4 大班. */
  scopes: number[];
  /** Plain text, or if `isRich` the markup of `richText`. */
  text: string;
  isRich?: boolean;
};

const all = [1, 2, 3, 4];
const older = [3, 4];

export const templates: Template[] = [
  {
    category: '亲子阅读',
    title: '21天睡前阅读打卡',
    things: ['open-book', 'books', 'crescent-moon'],
    ...{ days: 21, times: 21, uses: 23_860, scopes: all },
    text: `每天睡前和孩子一起读一本绘本，让阅读成为温暖的习惯。
## 怎么做
1. 让孩子自己挑选今晚的书。
1. 用手指着图画慢慢读，边读边聊。
1. 读完请孩子说一说**最喜欢的一页**。
![open-book]
## 打卡方式
拍一张共读的照片，或录一段孩子讲故事的声音。`,
    isRich: true,
  },
  {
    category: '生活习惯',
    title: '我会自己刷牙',
    things: ['toothbrush', 'tooth', 'soap'],
    ...{ days: 7, times: 7, uses: 15_420, scopes: all },
    text: '早晚各刷一次牙，每次两分钟。\n家长可以和孩子一起刷，比一比谁刷出的泡泡多。\n请拍下孩子刷牙的样子来打卡。',
  },
  {
    category: '生活习惯',
    title: '整理我的小书包',
    things: ['backpack', 'pencil', 'notebook'],
    ...{ days: 5, times: 5, uses: 8_930, scopes: older },
    text: '睡前请孩子自己把第二天要带的东西放进书包。\n家长只提醒，不代劳。',
  },
  {
    category: '户外运动',
    title: '一起放风筝',
    things: ['kite', 'sun', 'deciduous-tree'],
    ...{ days: 7, times: 1, uses: 6_210, scopes: all },
    text: '找一个有风的下午，和孩子到空旷的地方放风筝。\n看看风筝朝哪边飞，猜一猜风从哪里来。',
  },
  {
    category: '户外运动',
    title: '每天拍球一百下',
    things: ['basketball', 'running-shoe', 'stopwatch'],
    ...{ days: 10, times: 10, uses: 12_060, scopes: older },
    text: '从连续拍十下开始，一天比一天多。\n请记录孩子今天连续拍了多少下。',
  },
  {
    category: '手工创意',
    title: '树叶变变变',
    things: ['maple-leaf', 'fallen-leaf', 'scissors'],
    ...{ days: 7, times: 1, uses: 9_999, scopes: all },
    text: '捡几片不同形状的树叶，拼成一只小动物，贴在纸上。\n给它起个名字，把作品拍下来。',
  },
  {
    category: '手工创意',
    title: '纸杯小台灯',
    things: ['light-bulb', 'artist-palette', 'paintbrush'],
    ...{ days: 3, times: 1, uses: 3_480, scopes: older },
    text: '准备一个纸杯、一支小手电和彩笔。\n在纸杯上画出喜欢的图案，关上灯看一看墙上的影子。',
  },
  {
    category: '科学探索',
    title: '种一颗小豆子',
    things: ['seedling', 'droplet', 'sun'],
    ...{ days: 14, times: 5, uses: 10_000, scopes: all },
    text: `把豆子放在湿棉花上，看它怎样一天天长大。
- 第1天：泡豆子，摸一摸是硬还是软
- 第3天：找一找小小的根
- 第7天：量一量芽有多高
![seedling]
每次有变化就来打卡吧！`,
    isRich: true,
  },
  {
    category: '科学探索',
    title: '沉与浮',
    things: ['bathtub', 'ice', 'spoon'],
    ...{ days: 3, times: 1, uses: 4_120, scopes: older },
    text: '准备一盆水和家里的小东西：勺子、积木、苹果、硬币。\n先猜一猜会沉还是会浮，再放进水里试一试。',
  },
  {
    category: '传统文化',
    title: '和爸爸妈妈包饺子',
    things: ['dumpling', 'teapot', 'chopsticks'],
    ...{ days: 7, times: 1, uses: 7_350, scopes: all },
    text: '请孩子参与揉面、擀皮、包馅中的一步。\n包成什么样都好，重要的是一起动手。',
  },
  {
    category: '传统文化',
    title: '一周一首古诗',
    things: ['scroll', 'goose', 'paintbrush'],
    ...{ days: 28, times: 4, uses: 11_240, scopes: older },
    text: '每周和孩子学一首短短的古诗，可以边念边做动作。\n录下孩子朗诵的声音来打卡。',
  },
  {
    category: '情感表达',
    title: '给家人一个拥抱',
    things: ['hugging-face', 'house-with-garden', 'bouquet'],
    ...{ days: 7, times: 3, uses: 5_670, scopes: all },
    text: '请孩子拥抱一位家人，说一句“谢谢你”。\n记下被拥抱的人说了什么。',
  },
  {
    category: '情感表达',
    title: '今天的心情是什么颜色',
    things: ['rainbow', 'artist-palette', 'teddy-bear'],
    ...{ days: 5, times: 5, uses: 2_130, scopes: older },
    text: '请孩子选一种颜色画下今天的心情，并说说为什么。',
  },
  {
    category: '生活习惯',
    title: '自己穿鞋子',
    things: ['running-shoe', 'socks', 'star'],
    ...{ days: 5, times: 5, uses: 6_890, scopes: [1, 2] },
    text: '出门前多留五分钟，让孩子自己分清左右、穿好鞋子。',
  },
  {
    category: '户外运动',
    title: '捡落叶听声音',
    things: ['fallen-leaf', 'maple-leaf', 'ear'],
    ...{ days: 3, times: 1, uses: 1_860, scopes: [1, 2] },
    text: '踩一踩干树叶，听听它们的声音。\n把最喜欢的一片带回家。',
  },
  {
    category: '亲子阅读',
    title: '我来讲故事',
    things: ['microphone', 'open-book', 'teddy-bear'],
    ...{ days: 7, times: 2, uses: 9_410, scopes: older },
    text: '请孩子看着图画，用自己的话讲一个故事。\n家长做小听众，讲完请鼓掌。\n录一段声音或短片来打卡。',
  },
];

export const categories = [...new Set(templates.map(({ category }) => category))];

/** The fields that a task takes over from its template. */
export function templateOf(world: World, templateId: number) {
  const template = templates[templateId - 1];
  if (!template) return undefined;
  const { title, category, things, days, times, text, isRich } = template;
  const pictures = things.map((thing) => `${world.mediaUrl}/production/photos/${thing}.jpg`);
  return {
    title,
    cover: pictures[0] ?? '',
    background: `${world.mediaUrl}/production/app/babyTask/background.png`,
    content: isRich ? richText(text, world.mediaUrl, world.now()) : text,
    templateCate: categories.indexOf(category) + 1,
    templateCateName: category,
    taskCycle: days,
    clockinNum: times,
    resource: pictures.map((url) => ({ resourceType: 1 as const, url, fileSize: 180_000 })),
  };
}
