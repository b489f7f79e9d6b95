import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { staffRoute } from '../../core/router.ts';
import { escapeHtml } from '../../site/escapeHtml.ts';
import { type OpenPageTable, sitePage } from '../../site/page.ts';

/** `tag`: 1 hot, 2 free for a time, 3 new. */
type Robot = { name: string; description: string; icon: string; category: number | string | number[]; tag?: number };

const categories = ['推荐', '教学教研', '家园共育', '活动策划', '行政办公', '宣传文案'].map(
  (categoryName, category) => ({
    category,
    categoryName,
  }),
);

const robots: Robot[] = [
  { name: '教案生成', description: '按年龄段和领域写出完整教案', icon: 'open-book', category: [0, 1], tag: 1 },
  {
    name: '观察记录',
    description: '把零散的观察写成记录和分析',
    icon: 'magnifying-glass-tilted-left',
    category: [0, 1],
    tag: 3,
  },
  { name: '周计划助手', description: '根据主题安排一周的活动', icon: 'spiral-calendar', category: '01' },
  { name: '教学反思', description: '帮您梳理一节课的得与失', icon: 'thought-balloon', category: 1 },
  { name: '游戏设计', description: '室内外游戏的玩法和材料', icon: 'puzzle-piece', category: [1, 3] },
  { name: '绘本故事', description: '给出主题，写一个小故事', icon: 'books', category: [1, 2], tag: 2 },
  { name: '家长沟通', description: '为难以开口的话找到合适的说法', icon: 'speech-balloon', category: [0, 2], tag: 1 },
  { name: '期末评语', description: '每个孩子都有自己的评语', icon: 'memo', category: '02' },
  { name: '家长会发言稿', description: '开学、期中和期末家长会', icon: 'microphone', category: 2 },
  { name: '育儿问答', description: '回答家长常问的育儿问题', icon: 'light-bulb', category: 2, tag: 3 },
  { name: '节日活动方案', description: '从流程到物料的完整方案', icon: 'party-popper', category: [0, 3] },
  { name: '亲子活动', description: '适合周末的亲子活动', icon: 'people-hugging', category: [2, 3] },
  { name: '春秋游安全预案', description: '出行前该想到的都在这里', icon: 'bus', category: 3 },
  { name: '会议纪要', description: '把要点整理成纪要', icon: 'clipboard', category: 4 },
  { name: '工作总结', description: '学期总结和个人述职', icon: 'bar-chart', category: '04', tag: 2 },
  { name: '通知公告', description: '放假、缴费和各类通知', icon: 'megaphone', category: 4 },
  { name: '公众号推文', description: '标题、正文和配图建议', icon: 'newspaper', category: 5 },
  { name: '招生文案', description: '写出园所的特色和亮点', icon: 'school', category: 5, tag: 1 },
  { name: 'PPT大纲', description: '公开课和汇报的PPT大纲', icon: 'desktop-computer', category: [4, 5] },
];

export const robotRoutes = [
  staffRoute('get', '/v1/base/robots/categories', ({ world }) => ({ data: world.scene === 'empty' ? [] : categories })),

  staffRoute('get', '/v1/base/robots', ({ world, query }) => {
    const all = robots.map(({ icon, ...robot }, index) => ({
      robotId: index + 1,
      ...robot,
      icon: `${world.mediaUrl}/production/icons/${icon}.png`,
      link: `${world.siteUrl}/ai/robot?id=${index + 1}`,
    }));
    return { data: pageOf(all, query).list };
  }),
];

/** A placeholder for the page of an assistant, which gives no answers. */
export const robotPages: OpenPageTable = {
  '/ai/robot': ({ world, query }) => {
    const { name, description } = robots[Number(query.id) - 1] ?? refuse(404, '该助手不存在');
    return sitePage(world, name, `<main><h1>${escapeHtml(name)}</h1><p>${escapeHtml(description)}</p></main>`);
  },
};
