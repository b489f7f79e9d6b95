import { perWorld } from '../../core/world.ts';
import type { CatalogueTitle } from './records.ts';

export const categories = [
  { id: 1, name: '情绪管理', icon: 'smiling-face-with-hearts' },
  { id: 2, name: '好习惯', icon: 'toothbrush' },
  { id: 3, name: '友谊', icon: 'handshake' },
  { id: 4, name: '科学认知', icon: 'microscope' },
  { id: 5, name: '亲情', icon: 'house-with-garden' },
  { id: 6, name: '想象力', icon: 'rainbow' },
  { id: 7, name: '艺术启蒙', icon: 'artist-palette' },
  { id: 8, name: '其他', icon: 'books' },
];

/** The category of a book for which nobody has chosen one. */
export const OTHER = 8;

export const ages = [
  { id: 1, name: '3-4岁' },
  { id: 2, name: '4-5岁' },
  { id: 3, name: '5-6岁' },
];

/** How many days each goes back. */
export const timeRanges = [
  { id: 1, name: '近一周', days: 7 },
  { id: 2, name: '近一个月', days: 30 },
  { id: 3, name: '近三个月', days: 90 },
];

/** Each package holds the first `size` titles of the catalogue. */
export const packages = [120, 210, 300].map((size, index) => ({ id: index + 1, name: `${size}本套餐`, size }));

const heroes = [
  ['小熊', 'bear'],
  ['小兔', 'rabbit-face'],
  ['小猪', 'pig-face'],
  ['小狐狸', 'fox'],
  ['小猫', 'cat-face'],
  ['小狗', 'dog-face'],
  ['熊猫', 'panda'],
  ['小老虎', 'tiger-face'],
  ['小狮子', 'lion'],
  ['小猴', 'monkey-face'],
  ['小象', 'elephant'],
  ['青蛙', 'frog'],
  ['刺猬', 'hedgehog'],
  ['松鼠', 'chipmunk'],
  ['猫头鹰', 'owl'],
  ['企鹅', 'penguin'],
  ['小鸭', 'duck'],
  ['考拉', 'koala'],
  ['小老鼠', 'mouse-face'],
  ['蜗牛', 'snail'],
] as const;

const actions = [
  ['找朋友', 3, '想找一个好朋友，一路上帮助了许多小动物'],
  ['爱刷牙', 2, '不喜欢刷牙，直到有一天牙齿疼了起来'],
  ['不怕黑', 1, '晚上不敢关灯，妈妈教了一个勇敢的好办法'],
  ['数星星', 4, '躺在草地上数星星，认识了北斗七星'],
  ['的红雨伞', 6, '有一把会飞的红雨伞，下雨天就去看云朵'],
  ['帮妈妈做饭', 5, '第一次走进厨房，给妈妈准备了一顿惊喜'],
  ['学画画', 7, '打翻了颜料，却画出了最美的花园'],
  ['去上学', 2, '第一天上学有点紧张，回家时却舍不得走'],
  ['种南瓜', 4, '种下一颗种子，每天浇水，等来了大南瓜'],
  ['生气了', 1, '气得脸都红了，慢慢学会了说出自己的心情'],
  ['的生日会', 3, '邀请大家来过生日，每个客人都带来一个故事'],
  ['过冬天', 4, '看着树叶落下来，和朋友们一起准备过冬'],
  ['坐火车', 6, '坐上了一列开往月亮的小火车'],
  ['给爷爷写信', 5, '不会写字，就把想说的话画成了一封信'],
  ['的歌唱比赛', 7, '唱歌总是跑调，却唱出了最特别的一首歌'],
] as const;

const authors = ['林小满', '周以宁', '苏禾', '陈木木', '何田田', '许星野', '沈一舟', '杨朵朵', '顾晴', '白露'];
const colours = ['green', 'purple', 'yellow', 'blue'];

const guide = `## 读前聊一聊
看看封面，猜一猜故事里会发生什么。
![open-book]
## 读的时候
- 请孩子说说主人公的心情
- 一起模仿故事里的声音
## 读完以后
画一画自己最喜欢的一页，讲给家人听。`;

/** 300 books. A title consists of a hero and what the hero does. */
const titles = Array.from({ length: 300 }, (_, index) => {
  const [hero, thing] = heroes[index % heroes.length] ?? heroes[0];
  const group = Math.floor(index / heroes.length);
  const [action, categoryId, plot] = actions[(index + group * 11) % actions.length] ?? actions[0];
  return {
    isbn: bookCode(`978753215${String(index + 12).padStart(3, '0')}`),
    title: hero + action,
    author: authors[index % authors.length] ?? '',
    cover: `${colours[(index + group) % colours.length]}-${thing}`,
    thing,
    summary: `${hero}${plot}。适合和孩子一起慢慢读，边读边聊。`,
    categoryIds: [categoryId],
    ageCategory: (index % ages.length) + 1,
    tracks: index % 7 === 0 ? ['故事朗读', '主题儿歌', ''] : [],
    film: index % 11 === 0 ? thing : undefined,
    guide: index % 5 === 0 ? guide : '',
  };
});

/** Adds the last digit, by which scanners check the code. */
function bookCode(digits: string) {
  const sum = [...digits].reduce((all, digit, index) => all + Number(digit) * (index % 2 ? 3 : 1), 0);
  return digits + ((10 - (sum % 10)) % 10);
}

/** All titles that publishers sell. */
export const catalogue = perWorld(({ mediaUrl }): CatalogueTitle[] =>
  titles.map(({ cover, thing, ...title }) => ({
    ...title,
    coverImageUrl: `${mediaUrl}/production/covers/${cover}.png`,
    summaryImageUrls: [`${mediaUrl}/production/photos/${thing}.jpg`],
  })),
);
