/*
 * Invents the contents of the feed from the lowest columns. Each content gets a number by its
 * place in the list, and a random generator made from that number decides its kind, cover, tags
 * and files. Articles and files reuse the column's title and picture name, so they fit their
 * column. Songs are rendered once and then stored in each world that needs them.
 */
import { counter } from '../../core/counter.ts';
import { type Random, randomFrom } from '../../core/random.ts';
import { richText } from '../../core/richText.ts';
import type { World } from '../../core/world.ts';
import { soundOf } from '../../media/sound.ts';
import { storeObject } from '../../storage/store.ts';
import { lowestColumns } from './columns.ts';
import type { Content, Resource } from './records.ts';

/** How many contents each column without children has. */
const PER_COLUMN = 11;

/** Three hundred contents of all kinds, newest first. A new school has none yet. */
export function makeContents(world: World) {
  // Goes through all columns eleven times instead of filling one after another, so that neighbours
  // in the feed differ. With 29 lowest columns this makes 319 contents; number 30 is back in the
  // first column.
  const places = world.scene === 'empty' ? [] : Array.from({ length: PER_COLUMN }, () => lowestColumns()).flat();
  const list = places.map((column, index): Content => contentOf(world, column, index + 1));
  // New contents are counted from far above the seeded numbers, so the two can't clash.
  return { list, nextId: counter(10_001) };
}

const titles = [
  '给家长的五个小建议',
  '老师常用的三个办法',
  '在家就能玩的小游戏',
  '一周计划表',
  '为什么孩子总是做不到？先听听他们自己怎么说，再一起想办法',
  '从一首歌开始',
  '问与答',
  '我们班的故事',
  '材料包',
  '周末亲子时光',
  '先准备这些',
  '小朋友的作品展',
];
const subtitles = ['', '每天十分钟', '幼儿园老师亲测有效，家里也能照着做', '附活动材料'];
const tags = ['亲子', '小班', '中班', '大班', '居家活动', '教案', '音频', '节日', '健康'];

function contentOf(world: World, { navId, title, thing }: ReturnType<typeof lowestColumns>[number], contentId: number) {
  // All draws for a content, including those in `filesOf`, come from this one generator. Adding or
  // moving a draw can change everything drawn after it.
  const random = randomFrom('discover', contentId);
  // Decided once, because `contentType` 2 and `video` must go together.
  const isFilm = random.chance(0.15);
  const video = isFilm ? `${world.mediaUrl}/production/films/${thing}.mp4` : undefined;
  // The second half of the title changes with every seventh number: 1 to 6 take the first phrase,
  // 7 to 13 the second. Numbers 1 and 30 share a column but get the first and fifth phrases.
  return {
    contentId,
    contentType: isFilm ? 2 : 1,
    title: `${title}：${titles[Math.floor(contentId / 7) % titles.length]}`,
    subtitle: random.pick(subtitles),
    cover: random.chance(0.1) ? '' : `${world.mediaUrl}/production/photos/${contentId}/${thing}.jpg`,
    video,
    coverRatio: random.pick([1, 2, 3, 4, '2', undefined]),
    tags: tags.filter(() => random.chance(0.2)),
    pv: random.pick([0, random.below(900), random.below(60_000)]),
    navId,
    grades: [1, 2, 3, 4].filter(() => random.chance(0.6)),
    isRecommended: random.chance(0.3),
    content: richText(articleOf(title, thing), world.mediaUrl, world.now()),
    familyTaskTemplateId: random.chance(0.25) ? random.between(1, 6) : undefined,
    resources: random.chance(0.4) ? filesOf(world, title, thing, contentId, random) : [],
  };
}

const articleOf = (title: string, thing: string) => `孩子的成长藏在每一天的小事里。今天聊聊“${title}”。
![${thing}]
## 先看看孩子
不同年龄的孩子，需要的帮助也不一样。**先观察，再开口**，往往比急着纠正更有用。
- 他在什么时候最投入？
- 哪一步让他停了下来？
- 他想要的是帮忙，还是陪伴？
## 可以这样做
1. 把一件大事分成几个小步骤。
1. 每完成一步，就说出你看到的努力。
1. 明天换孩子来当小老师。
![sunflower]
别忘了，和孩子在一起的时间，本身就是最好的礼物。`;

/** Files of each kind: some to read, two songs, a film. */
function filesOf(world: World, title: string, thing: string, contentId: number, random: Random): Resource[] {
  const { mediaUrl } = world;
  // Without numbers at first, since some files are dropped below.
  const files: Omit<Resource, 'id'>[] = [
    file(`${mediaUrl}/production/files/${title}教案.pdf`, `${title}教案.pdf`, 'application/pdf'),
    file(songUrl(world, 0), '起床歌.wav', 'audio/wav', '儿歌'),
    file(`${mediaUrl}/production/files/${title}计划.docx`, `${title}计划.docx`, 'application/msword'),
    file(songUrl(world, 1), '收玩具歌.wav', 'audio/wav', '儿歌'),
    file(`${mediaUrl}/production/photos/${thing}.jpg`, `${title}步骤图.jpg`, 'image/jpeg', '图片'),
    file(`${mediaUrl}/production/films/${thing}.mp4`, `${title}示范.mp4`, 'video/mp4'),
    file(`${mediaUrl}/production/files/${title}素材.zip`, `${title}素材.zip`, 'application/zip'),
  ];
  // Both songs are kept, and each other file has a chance of 0.7, so two to seven remain.
  // Numbering follows the filter and has no gaps: content 12 has files 120, 121 and so on. Fewer
  // than ten files keep these apart from content 13's, which start at 130.
  return files
    .filter(({ label }) => label === '儿歌' || random.chance(0.7))
    .map((each, index) => ({ ...each, id: contentId * 10 + index }));
}

const file = (url: string, originName: string, mime: string, label = '') => ({ url, originName, mime, label });

const melodies = ['1 2 3 1 | 1 2 3 1 | 3 4 5- | 3 4 5-', '5_6_5_4_ 3 1 | 5_6_5_4_ 3 1 | 1 5, 1- | 1 5, 1-'];
/**
 * Shared by all worlds, as a song depends on its melody alone.
 */
const sounds = new Map<number, Buffer>();

function songUrl(world: World, index: number) {
  const sound = sounds.get(index) ?? soundOf(melodies[index] ?? '1', 100);
  sounds.set(index, sound);
  // Stored on every call, even for a cached sound, because each world needs its own object.
  return storeObject(world, `/discover/${index + 1}.wav`, sound, 'audio/wav');
}
