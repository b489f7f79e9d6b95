import { mondayOf } from '../../core/calendar.ts';
import { counter } from '../../core/counter.ts';
import { type Random, randomFrom } from '../../core/random.ts';
import type { World } from '../../core/world.ts';
import { allClasses } from '../../school/school.ts';
import type { Plan } from './records.ts';

/** Plans of this week and the last. One class has pictures instead of text, another hasn't written this week's plan yet. */
export function makePlans(world: World) {
  const thisMonday = mondayOf(world.now());
  const list = [1, 0].flatMap((weeksAgo) =>
    allClasses(world).flatMap(({ id: classId, name }): Plan[] => {
      if (name === '中三班' && weeksAgo === 0) return [];
      const startDate = thisMonday.subtract(weeksAgo, 'week').format('YYYY-MM-DD');
      const plan = { id: classId * 10 + weeksAgo, classId, startDate };
      if (name !== '大二班')
        return [{ ...plan, type: 1, content: makeWeek(randomFrom('weeklyPlan', plan.id)), img: '' }];
      const photos = ['artist-palette', 'open-book', 'soccer-ball', 'seedling'].slice(weeksAgo);
      const img = photos.map((photo) => `${world.mediaUrl}/production/photos/${photo}.jpg`).join(',');
      return [{ ...plan, type: 2, content: [], img }];
    }),
  );
  return { list, nextId: counter(10_001) };
}

/** School is from Monday to Friday; the weekend gets a hint for the family. */
const makeWeek = (random: Random): Plan['content'] => [
  ...Array.from({ length: 5 }, (_, day) => [
    { name: '上午', content: `${pickForDay(lessons, day, random)}\n${random.pick(outside)}` },
    { name: '下午', content: pickForDay(afternoons, day, random) },
  ]),
  [
    { name: '上午', content: '' },
    { name: '下午', content: '' },
  ],
  [{ name: '亲子时光', content: random.pick(weekend) }],
];

/** Picks from the part of the list that belongs to that day, so that nothing appears twice in a week. */
const pickForDay = (list: string[][], day: number, random: Random) => random.pick(list[day] ?? ['']);

const lessons = [
  ['语言活动：绘本《好饿的小蛇》，猜猜它吃了什么', '语言活动：儿歌《小雨点》，用动作表现下雨'],
  ['科学活动：沉与浮，先猜一猜再试一试', '科学活动：磁铁找朋友，在教室里寻找能吸住的东西'],
  ['艺术活动：用树叶和颜料拓印一棵大树', '艺术活动：泥工“一盘水果”，学习搓圆和压扁'],
  ['数学活动：按规律串珠，说出下一颗的颜色', '数学活动：比较高矮，给玩具排排队'],
  ['音乐活动：听信号做动作，感受快与慢', '社会活动：轮流与等待，一起玩滑梯'],
];
const outside = [
  '户外活动：平衡木、钻爬山洞',
  '户外活动：拍球与滚球接力',
  '户外活动：沙水区挖河道',
  '户外活动：老狼老狼几点了',
];
const afternoons = [
  ['区域游戏：娃娃家、积木区、阅读角', '区域游戏：小医院、拼图区、植物角'],
  ['生活活动：自己叠衣服、整理抽屉', '生活活动：学习使用筷子'],
  ['建构游戏：我们的幼儿园', '建构游戏：长长的大桥'],
  ['故事分享：带一本喜欢的书讲给大家听', '安全活动：遇到陌生人怎么办'],
  ['大扫除：擦桌椅、洗玩具；整理书包回家', '周五电影时间：自然纪录片片段；整理书包回家'],
];
const weekend = [
  '和家人去公园走一走，捡三片不同的叶子带到幼儿园。',
  '陪孩子做一道简单的点心，拍一张照片和大家分享。',
  '全家一起读一本绘本，请孩子讲一讲结局。',
];
