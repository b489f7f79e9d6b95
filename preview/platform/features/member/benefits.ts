import type { World } from '../../core/world.ts';

type Line = [icon: string, short: string, title: string, content: string];

const table: Line[] = [
  ['sunflower', '小红花加速', '小红花加速', '会员做任务获得更多小红花'],
  ['wrapped-gift', '赠送周卡', '会员周卡免费领取', '每月可领取一张周卡，送给家人一起体验'],
  ['framed-picture', '自定义启动图', '自定义启动图', '把宝贝的照片设为启动图'],
  ['camera-with-flash', '照片导出', '宝贝照片一键导出', '自动识别宝贝的照片，每周可导出一次'],
  ['open-book', '成长档案', '成长档案精美模板', '更多精美模板，记录宝贝成长'],
  ['bar-chart', '考勤报告', '考勤报告', '每周了解宝贝的在园情况'],
  ['clapper-board', '视频日报', '视频日报', '每天一段宝贝在园的精彩瞬间'],
  ['label', '商城折扣', '商城专享折扣', '积分商城会员专享价'],
];

export const benefits = ({ mediaUrl }: World) =>
  table.map(([icon, short_title, title, content], index) => ({
    title,
    short_title,
    content,
    logo: `${mediaUrl}/production/icons/${icon}.png`,
    swiper_img: `${mediaUrl}/production/photos/${icon}.jpg`,
    is_collapsed: index < 6 ? 0 : 1,
  }));
