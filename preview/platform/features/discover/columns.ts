/*
 * Turns a nested table of titles into the feed's columns and answers questions about them. A
 * column's number spells out its path, two digits for each level below the first, so ancestry can
 * be worked out from the number alone: `isWithin` cuts 20101 to 201 and then to 2. `columnsFrom`
 * builds the full tree for the app, while `lowestColumns` walks the same table for the seeds. Both
 * must number the branches alike.
 */
import type { World } from '../../core/world.ts';

/** A column of the feed. The home page of the feed shows the first level, the library all levels. */
export type Column = {
  /**
   * For example, 20103 is the third child of the first child of the second column.
   */
  navId: number;
  title: string;
  cover: string;
  /** 1 if it is shown as a list of wide covers. */
  isLandscape: number;
  /**
   * Empty for a lowest column.
   */
  children: Column[];
};

/** `thing` is a picture of the icon set, for the cover. */
type Branch = [title: string, thing: string, children?: Branch[]];

/**
 * The order decides the numbers. Inserting or moving a branch renumbers its later siblings and
 * everything below them, which would break numbers written elsewhere, such as 101 and 401 in the
 * banners.
 */
const tree: Branch[] = [
  [
    '育儿课堂',
    'house-with-garden',
    [
      [
        '习惯养成',
        'alarm-clock',
        [
          ['吃饭香香', 'bowl-with-spoon'],
          ['安稳睡觉', 'zzz'],
          ['刷牙洗手', 'toothbrush'],
          ['整理玩具', 'teddy-bear'],
          ['按时入园', 'backpack'],
        ],
      ],
      [
        '情绪与相处',
        'hugging-face',
        [
          ['爱哭的孩子', 'loudly-crying-face'],
          ['交到朋友', 'handshake'],
          ['大宝和二宝', 'red-heart'],
        ],
      ],
    ],
  ],
  [
    '绘本故事',
    'open-book',
    [
      [
        '按主题读',
        'books',
        [
          [
            '动物朋友',
            'tiger-face',
            [
              ['森林里的故事', 'rabbit-face'],
              ['海洋里的故事', 'whale'],
              ['农场里的故事', 'honeybee'],
            ],
          ],
          [
            '神奇的想象',
            'dragon-face',
            [
              ['坐上火箭去旅行', 'rocket'],
              ['月亮上的夜晚', 'crescent-moon'],
            ],
          ],
          ['古老的传说', 'star'],
        ],
      ],
      ['睡前故事', 'crescent-moon', [['三分钟故事', 'zzz']]],
    ],
  ],
  [
    '儿歌音乐',
    'musical-notes',
    [
      [
        '一起唱',
        'microphone',
        [
          ['手指谣', 'hugging-face'],
          ['节日儿歌', 'party-popper'],
        ],
      ],
      ['一起敲', 'drum', [['节奏游戏', 'drum']]],
    ],
  ],
  [
    '手工美术',
    'artist-palette',
    [
      [
        '动手做',
        'scissors',
        [
          ['折纸剪纸', 'scissors'],
          ['彩泥与积木', 'puzzle-piece'],
          ['自然物拼贴', 'sunflower'],
        ],
      ],
      ['画一画', 'crayon', [['蜡笔画', 'crayon']]],
    ],
  ],
  [
    '科学探索与自然观察',
    'magnifying-glass-tilted-left',
    [
      [
        '走进自然',
        'deciduous-tree',
        [
          ['小小昆虫家', 'butterfly'],
          ['种子发芽了', 'potted-plant'],
          ['天气的秘密', 'cloud-with-rain'],
        ],
      ],
    ],
  ],
  [
    '运动游戏',
    'soccer-ball',
    [
      [
        '户外',
        'kite',
        [
          ['追逐与奔跑', 'kite'],
          ['球类游戏', 'basketball'],
        ],
      ],
      ['室内', 'balloon', [['雨天也能动', 'balloon']]],
    ],
  ],
  ['专题活动', 'party-popper', [['本月专题', 'calendar', [['一起过节', 'party-popper']]]]],
];

const columnsFrom = (world: World, branches: Branch[], parent = 0): Column[] =>
  branches.map(([title, thing, children = []], index) => {
    // Positions count from 1: the first child of column 2 gets 2 * 100 + 0 + 1 = 201. A level can
    // hold at most 99 columns, or the hundredth would run into the numbers of the next parent.
    const navId = parent * 100 + index + 1;
    const cover = `${world.mediaUrl}/production/photos/${thing}.jpg`;
    return {
      navId,
      title,
      cover,
      isLandscape: title === '专题活动' ? 1 : 0,
      children: columnsFrom(world, children, navId),
    };
  });

/**
 * Builds a new tree on each call, with covers that point to this world's media.
 */
export const columns = (world: World) => columnsFrom(world, tree);

/**
 * Searches all levels and gives undefined for an unknown number.
 */
export const findColumn = (world: World, navId: number): Column | undefined =>
  withChildren(columns(world)).find((column) => column.navId === navId);

/**
 * Flattens the tree with each parent before its descendants.
 */
const withChildren = (list: Column[]): Column[] => list.flatMap((column) => [column, ...withChildren(column.children)]);

/** The columns without children, in which contents are published, with the things on their covers. */
export const lowestColumns = (branches = tree, parent = 0): { navId: number; title: string; thing: string }[] =>
  branches.flatMap(([title, thing, children = []], index) => {
    // The same formula as in `columnsFrom`. If they differed, contents would be published in
    // columns that the feed can't find.
    const navId = parent * 100 + index + 1;
    // A branch with children contributes its descendants and not itself, so 201 is left out and
    // 20103 is kept.
    return children.length > 0 ? lowestColumns(children, navId) : [{ navId, title, thing }];
  });

/** Whether a column is `navId` or one of its descendants. */
export const isWithin = (column: number, navId: number): boolean =>
  column === navId || (column > 100 && isWithin(Math.floor(column / 100), navId));
