import type { Item, Kind, Template } from './records.ts';

/** The domains of each kind, with the items that are rated in them: a text each for 小班, 中班 and 大班. */
const domains: Record<Kind, { name: string; items: [string, string, string][] }[]> = {
  1: [
    {
      name: '健康',
      items: [
        ['愿意参加户外活动', '能坚持完成户外活动', '喜欢有挑战的体育活动'],
        ['自己用勺子吃饭', '会用筷子吃饭，不挑食', '餐后主动整理桌面'],
        ['在提醒下安静午睡', '按时午睡，自己盖被子', '自己整理床铺和衣物'],
      ],
    },
    {
      name: '语言',
      items: [
        ['愿意和老师说话', '能说清楚自己的想法', '能有条理地讲述一件事'],
        ['喜欢听故事', '能复述故事的大意', '会续编故事的结尾'],
        ['会说礼貌用语', '别人说话时能安静倾听', '能听懂并完成连续的要求'],
      ],
    },
    {
      name: '社会',
      items: [
        ['高高兴兴来园', '乐意与同伴一起游戏', '能与同伴分工合作'],
        ['知道自己的物品放在哪里', '玩具用完放回原处', '主动承担值日生工作'],
        ['愿意把玩具分给同伴', '能轮流等待', '会自己商量解决争执'],
      ],
    },
    {
      name: '科学',
      items: [
        ['喜欢看一看、摸一摸', '会提出问题并动手试试', '能记录自己的观察和发现'],
        ['能手口一致点数5以内的物品', '会比较10以内数的多少', '会10以内的加减'],
      ],
    },
    {
      name: '艺术',
      items: [
        ['喜欢跟着音乐摆动身体', '能跟着节奏唱歌、做动作', '会用动作表现音乐的情绪'],
        ['愿意涂涂画画', '能画出自己见过的事物', '会用多种材料完成作品'],
      ],
    },
  ],
  3: [
    {
      name: '生活习惯',
      items: [
        ['自己洗手、擦嘴', '自己穿脱衣服和鞋袜', '自己整理书包'],
        ['每天按时睡觉', '按时起床，不拖拉', '能安排自己的作息'],
        ['把玩具送回家', '帮忙摆碗筷', '每天做一件家务'],
      ],
    },
    {
      name: '亲子交往',
      items: [
        ['愿意说说幼儿园的事', '会讲今天最开心的事', '会和家人商量事情'],
        ['见到长辈会问好', '会关心家里人', '遇到困难先自己想办法'],
      ],
    },
    {
      name: '学习兴趣',
      items: [
        ['喜欢和爸爸妈妈看绘本', '每天听一个故事', '能自己看完一本绘本'],
        ['喜欢问“这是什么”', '喜欢问“为什么”', '会自己查一查、试一试'],
      ],
    },
  ],
};

const templates: Template[] = [1, 2, 3];
const kinds: Kind[] = [1, 3];

export const domainName = (kind: Kind, domain: number) => domains[kind][domain - 1]?.name;

/** The items that every school begins with. 1213 is kind 1 (in the kindergarten), template 2 (中班), domain 1, item 3. */
export const catalogue = (): Item[] =>
  kinds.flatMap((kind) =>
    templates.flatMap((template) =>
      domains[kind].flatMap(({ items }, domain) =>
        items.map((names, index) => ({
          code: kind * 1000 + template * 100 + (domain + 1) * 10 + index + 1,
          name: names[template - 1] ?? '',
          ...{ kind, template, domain: domain + 1 },
          isBase: index < 2,
          ...{ isOwn: false, isDeleted: false },
        })),
      ),
    ),
  );

/** Ready-made texts for reviews, by category. */
export const reviewTexts = Object.entries({
  生活习惯: [
    '宝贝会自己吃饭、自己穿鞋，午睡前还会把衣服叠整齐，真能干！希望在家也坚持自己的事情自己做。',
    '宝贝每天高高兴兴来园，见到老师会主动问好。午餐吃得香，如果能再多尝几口蔬菜就更棒了。',
    '宝贝养成了饭前洗手、饭后漱口的好习惯，还会提醒身边的小朋友，是老师的好帮手。',
  ],
  同伴交往: [
    '宝贝乐意把玩具分给同伴，遇到争执时学着用语言商量，交到了很多好朋友。',
    '宝贝从安静地看，到主动走进小伙伴的游戏，进步很大。周末可以多约小朋友一起玩。',
    '宝贝性格开朗，笑声总能感染大家。希望在别人说话时也能耐心地听一听。',
  ],
  学习能力: [
    '宝贝喜欢听故事，能说出故事里有谁、发生了什么。每天一本绘本，表达会越来越棒。',
    '宝贝对身边的小昆虫、小种子充满好奇，总爱问“为什么”，也愿意自己动手试一试。',
    '宝贝做事专注，搭建时能坚持到最后。遇到困难时，可以多说一句“我再试试”。',
  ],
  艺术表现: [
    '宝贝听到音乐就会跟着跳起来，唱歌时声音响亮，在小舞台上特别自信。',
    '宝贝的画色彩丰富，还能讲出画里的故事。家里可以准备一面墙展示宝贝的作品。',
  ],
}).flatMap(([type_name, contents], category) =>
  contents.map((content, index) => ({
    temp_id: (category + 1) * 10 + index + 1,
    content,
    type: category + 1,
    type_name,
  })),
);
