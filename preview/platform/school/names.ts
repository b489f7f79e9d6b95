import type { Random } from '../core/random.ts';

const split = (text: string) => text.split(' ');

const familyNames = split(
  '王 李 张 刘 陈 杨 黄 赵 周 吴 徐 孙 马 朱 胡 郭 何 林 罗 郑 梁 宋 谢 唐 韩 曹 许 邓 冯 彭 曾 萧 田 董 潘 袁 蔡 蒋 余 杜 叶 程 苏 魏 吕 丁 沈 姚 卢 姜',
);
/** First names for each kind of people. People of the same kind in `namedPeople.ts` have other ones. */
const firstNames = {
  boy: split(
    '子轩 浩然 宇航 梓睿 一凡 俊熙 皓宇 思远 嘉懿 明轩 泽宇 奕辰 景行 晨曦 天佑 乐天 子谦 博文 瑞霖 铭泽 书恒 知远 星辰 煜城 安然 昊天 亦凡 承泽 可为 小满',
  ),
  girl: split(
    '欣怡 梓涵 诗涵 雨桐 语嫣 若曦 可馨 思琪 佳怡 婉清 心悦 芷若 艺涵 梦瑶 安琪 舒窈 知夏 沐晴 念慈 星禾 悠然 听雨 乐瑶 云舒 采薇 书瑶 初晴 朵朵 月溪 果果',
  ),
  man: split(
    '伟 强 磊 军 勇 杰 涛 超 明 刚 志强 建华 文博 海涛 振宇 国栋 立新 晓东 俊峰 鹏飞 少华 永健 家豪 子龙 世杰',
  ),
  woman: split(
    '芳 娜 敏 岚 丽 艳 娟 霞 婕 雪 玉兰 晓红 海燕 雅琴 慧文 佳慧 文静 春梅 丽华 思雨 美玲 雨欣 晓晴 淑贞 若兰',
  ),
  grandpa: split('德福 国庆 建国 长河 宝山 福生 永昌 志诚 仁杰 广林'),
  grandma: split('桂英 秀珍 玉珍 淑芬 凤英 素珍 惠兰 月娥 翠花 美凤'),
};

/** The kinds of people, each with its own names and faces. */
export type Kind = keyof typeof firstNames;

export const familyName = (random: Random) => random.pick(familyNames);

/** Gives 30 children with consecutive numbers different names. */
export const childName = (family: string, kind: 'boy' | 'girl', number: number) =>
  family + firstNames[kind][(number * 7) % firstNames[kind].length];

export const fullName = (random: Random, kind: Kind, family = familyName(random)) =>
  family + random.pick(firstNames[kind]);

/** The address of a drawn face. `shareWithoutFace` of the people get none, so that default pictures are seen, too. */
export function face(mediaUrl: string, random: Random, kind: Kind, shareWithoutFace: number): string {
  const number = random.below(24);
  return random.chance(shareWithoutFace) ? '' : `${mediaUrl}/production/people/${kind}-${number}.png`;
}
