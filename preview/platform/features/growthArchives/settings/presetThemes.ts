/** The six themes with which every class begins, with their introductions and the records that teachers have written. */
export const presetThemes: { name: string; intro: string; labelIds: number[]; scenes: Scene[] }[] = [
  {
    name: '快乐的我',
    intro: '自己穿衣、自己吃饭、自己收拾玩具。这一章记下孩子在幼儿园里的每一天，还有那些悄悄学会的小本领。',
    labelIds: [13],
    scenes: [
      [
        '自己吃完一碗饭',
        '今天的番茄牛腩特别香，不用老师提醒就全部吃光，还主动把小碗送回了餐车。',
        'pot-of-food',
        'spoon',
      ],
      [
        '值日生',
        '第一次戴上值日生的小围裙，给每一桌分勺子、摆椅子，忙得鼻尖都冒汗了。有小朋友说谢谢，就笑着说“不客气”。',
        'broom',
        'basket',
        'sparkles',
      ],
      ['我会叠衣服', '袖子抱抱，弯弯腰，衣服叠好啦！', 't-shirt', 'coat'],
      ['午睡小明星', '躺下不到五分钟就睡着了，醒来以后自己穿好了鞋子，左右都对。', 'crescent-moon', 'teddy-bear'],
    ],
  },
  {
    name: '健康运动',
    intro: '跑一跑，跳一跳，摔倒了自己爬起来。操场上的风知道，孩子们又长高了一点点。',
    labelIds: [1, 11],
    scenes: [
      [
        '亲子运动会',
        '接力赛跑的时候鞋子掉了一只，捡起来抱在怀里继续跑到了终点。全班都在喊加油，最后我们得了第二名！这一天的笑脸太多，多放几张照片留作纪念。',
        ...['running-shoe', 'trophy', 'sports-medal', 'soccer-ball', 'party-popper', 'balloon', 'sun', 'flexed-biceps'],
        'triangular-flag',
      ],
      ['学会拍球了', '从只能拍一下，到今天连续拍了十二下。', 'basketball'],
      ['小小平衡木', '张开双臂，一步一步，自己走完了全程。', 'kite', 'star'],
      ['跳绳打卡', '绳子总是绊住脚，可是一次也没有说“我不跳了”。', 'sun', 'glowing-star', 'film'],
    ],
  },
  {
    name: '语言天地',
    intro: '从一个词到一句话，从一句话到一个故事。这里收藏着孩子说过的、读过的、想象出来的世界。',
    labelIds: [2],
    scenes: [
      [
        '故事大王',
        '站在小舞台上讲了《小兔子乖乖》，声音很响亮，讲到大灰狼的时候自己先笑了。',
        'rabbit',
        'microphone',
        'film',
      ],
      ['图书角的午后', '一个人安安静静看完了三本绘本。', 'open-book', 'books'],
      ['新学的儿歌', '“小雨点，沙沙沙，落在花园里。”回家唱给爸爸妈妈听吧。', 'cloud-with-rain', 'tulip'],
    ],
  },
  {
    name: '我和朋友',
    intro: '一起玩，一起等，一起说对不起和没关系。朋友，是幼儿园送给孩子最好的礼物。',
    labelIds: [3, 12],
    scenes: [
      [
        '娃娃家',
        '当了一回“爸爸”，给娃娃做饭、量体温，还提醒大家声音小一点，宝宝睡着了。',
        'house',
        'cooking',
        'thermometer',
      ],
      ['分享日', '把最喜欢的小汽车借给了好朋友玩。', 'racing-car'],
      [
        '一起搭城堡',
        '城堡倒了两次，大家没有吵架，商量着把大积木放在下面，第三次终于成功了。',
        ...['castle', 'brick', 'puzzle-piece', 'crown'],
      ],
    ],
  },
  {
    name: '小小科学家',
    intro: '为什么蜗牛走得那么慢？影子晚上去哪里了？孩子的每一个问题，我们都认真地记下来。',
    labelIds: [4],
    scenes: [
      [
        '沉与浮',
        '树叶浮起来了，石头沉下去了。“那橘子呢？”剥了皮的橘子竟然沉了下去！',
        'tangerine',
        'leaf-fluttering-in-wind',
        'rock',
      ],
      ['照顾小蜗牛', '每天来园的第一件事，就是给蜗牛喂菜叶。', 'snail', 'leafy-green'],
      ['磁铁的秘密', '找遍了教室，发现磁铁喜欢勺子，不喜欢铅笔。', 'magnet', 'pencil'],
    ],
  },
  {
    name: '艺术创想',
    intro: '颜料沾在鼻尖上，歌声飘到窗外去。没有画错的画，只有还没讲完的故事。',
    labelIds: [5],
    scenes: [
      ['我的自画像', '对着镜子看了又看，给自己画了一头彩虹色的头发。', 'artist-palette', 'rainbow'],
      ['小乐队', '选了小鼓，跟着音乐一下一下敲得很准。', 'drum', 'musical-notes', 'film'],
      ['树叶贴画', '用捡来的叶子拼了一条大鱼，叶柄刚好是尾巴。', 'fallen-leaf', 'maple-leaf', 'fish'],
    ],
  },
];

/** The chapter of what parents write, with its records. */
export const familyTheme = {
  name: '家庭时光',
  intro: '幼儿园外面的每一天，由爸爸妈妈来写。',
  scenes: [
    [
      '去外婆家',
      '坐了两个小时的火车，一路上都在数隧道。外婆做了红烧肉，吃了两碗饭！',
      'high-speed-train',
      'mountain',
      'house-with-garden',
    ],
    ['周末爬山', '自己爬到了山顶，没有要抱。', 'mountain', 'backpack'],
    ['生日快乐', '许了一个愿望，说出来就不灵了，所以只告诉了妈妈。', 'birthday-cake', 'wrapped-gift', 'balloon'],
    ['小帮手', '和爸爸一起包饺子，包出了一只“小老鼠”。', 'dumpling'],
  ] as Scene[],
};

/** Title, text, and the things on the pictures; "film" stands for a film. */
export type Scene = [title: string, content: string, ...things: string[]];
