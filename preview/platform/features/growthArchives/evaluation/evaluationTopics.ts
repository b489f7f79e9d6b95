/** The topics by which each level is evaluated: small, middle and large classes. */
const subjects: Record<string, [small: string[], middle: string[], large: string[]]> = {
  健康: [
    ['情绪稳定，愿意来幼儿园', '能双脚灵活地向前跳', '会自己用勺子吃饭', '饭前便后主动洗手', '能在提醒下喝水'],
    ['能快跑二十米左右', '会自己穿脱衣服和鞋袜', '能用筷子吃饭', '不偏食、不挑食', '知道简单的求助方式'],
    ['能连续跳绳', '会自己系鞋带', '能根据冷热增减衣服', '坚持运动二十分钟以上', '运动时注意安全，不给他人造成危险'],
  ],
  语言: [
    ['愿意在熟悉的人面前说话', '能听懂日常会话', '喜欢听故事、看图书'],
    ['能完整地讲述自己的经历', '听故事时能抓住主要情节', '会用画和符号表达想法'],
    ['能有序、连贯、清楚地讲一件事', '专注地阅读图书，能续编故事', '会正确书写自己的名字'],
  ],
  社会: [
    ['愿意和小朋友一起游戏', '想要东西时会好好说', '能收拾自己玩过的玩具'],
    ['会用介绍自己、交换玩具等方法加入游戏', '愿意接受小任务', '感受到规则的意义，并能遵守'],
    ['能和同伴分工合作，遇到困难一起克服', '主动承担任务，做事有始有终', '尊重和自己不同的想法'],
  ],
  科学: [
    ['对周围的事物和现象感兴趣', '能手口一致地点数五个以内的物体'],
    ['常常动手动脑探索物体', '能比较两组物体的多少'],
    ['能用一定的方法验证自己的猜测', '会用十以内的加减解决生活中的问题'],
  ],
  艺术: [
    ['喜欢听音乐、看舞蹈', '经常涂涂画画并乐在其中'],
    ['能用自然的声音唱歌', '会用多种材料表现看到和想到的事物'],
    ['能和同伴一起表演节目', '能用自己做的作品布置环境'],
  ],
};

/**
 * From lowest to highest: the score is the position, from 1 to 3.
 */
const options = ['继续加油', '做得不错', '非常棒'];

/**
 * Added to the grade's hundred, so level 2 has its comment at 299. Rated topics must stay below
 * this number.
 */
const COMMENT = 99;

/** The topics of a level, 1 to 3: the last one is the teacher's comment. */
export function topicsOf(grade: number) {
  // A grade without a level, such as 0, gives no names.
  const named = Object.entries(subjects).flatMap(([subject, levels]) =>
    (levels[grade - 1] ?? []).map((name) => ({ subject, name })),
  );
  // The first topic of level 2 is 201, with options 2011 to 2013. Ids follow the order of the
  // lists above, so moving or inserting a topic changes which one a saved answer belongs to.
  const rated = named.map((topic, index) => {
    const topicId = grade * 100 + index + 1;
    const evaluationOption = options.map((optionName, optionIndex) => ({
      ...{ optionId: topicId * 10 + optionIndex + 1, optionName },
      score: optionIndex + 1,
    }));
    return { topicId, type: 1, ...topic, grade, evaluationOption };
  });
  const comment = {
    topicId: grade * 100 + COMMENT,
    type: 2,
    subject: '',
    name: '老师评价',
    grade,
    evaluationOption: [],
  };
  // Without rated topics the comment is left out too, so callers can take an empty list as "no
  // template".
  return rated.length > 0 ? [...rated, comment] : [];
}
