/*
 * Holds one fixed conversation as pairs of speaker label and line, with the tags, report and
 * support texts that go with it.
 */
import type { Talk } from '../../school/talks.ts';

export const speakers = ['发言人1', '发言人2', '发言人3'] as const;
/**
 * Taken by position: reordering `speakers` would put the lines under other labels.
 */
const [teacher, child, friend] = speakers;

/** The lines of every recorded talk, by a teacher, a child and a friend. */
export const talk: Talk = [
  [teacher, '你愿意给我讲讲你的画吗？'],
  [child, '这是我和妈妈去放风筝，风筝飞得比树还高。'],
  [teacher, '真的好高呀。那这个红色的是什么？'],
  [child, '是我的风筝，它有一条长尾巴，会在天上摇来摇去。'],
  [friend, '我也有风筝，我的是一条鱼！'],
  [teacher, '鱼在天上飞，会看到什么呢？'],
  [friend, '会看到好多好多屋顶，还有我们幼儿园。'],
  [child, '老师，你看，这里还有一个小人，他在哭。'],
  [teacher, '他为什么哭呢？'],
  [child, '因为他的风筝线断了，风筝飞走了。'],
  [teacher, '那你想怎么帮助他？'],
  [child, '我把我的借给他，我们一起放。'],
  [friend, '还可以再做一个，用报纸和小棍子。'],
  [teacher, '这个主意真好。你们做过风筝吗？'],
  [child, '没有，爸爸说等春天来了就教我。'],
  [friend, '我会折飞机，飞机也能飞很远。'],
  [teacher, '下次我们一起在美工区试一试，好不好？'],
  [child, '好！我要画一个最大的太阳在上面。'],
];

export const tags = ['绘画', '同伴交往'];

/**
 * Plain text in which `\n` parts the paragraphs, so HTML shows the breaks only with a fitting
 * `white-space` style.
 */
export const report =
  '孩子用画讲述了放风筝的经历，能按先后说清楚人物、地点和发生的事。\n说到风筝线断了的小人时，孩子主动提出把自己的风筝借给他，表现出对他人情绪的关心。\n孩子对“怎样让东西飞起来”很感兴趣，愿意和同伴一起想办法。';

export const support =
  '在美工区投放报纸、细竹棍和线，支持孩子动手做风筝。\n请家长在散步时和孩子一起看风，聊一聊风从哪里来。';
