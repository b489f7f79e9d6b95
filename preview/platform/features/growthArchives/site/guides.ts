/*
 * Makes the two help pages of the album as plain pages without scripts: a shared frame with an
 * icon takes a title and a fixed text. Only the operation guide looks at the query, to choose
 * between two texts.
 */
import type { PlatformRequest } from '../../../core/request.ts';
import type { World } from '../../../core/world.ts';
import { richTextStyle, sitePage } from '../../../site/page.ts';

const style = `<style>article { padding: 20px; } article img { width: 96px; }${richTextStyle}</style>`;

/**
 * `text` goes into the article as markup, as it stands. `icon` is a file name without folder or
 * ending, as in `books`.
 */
const guide = (world: World, title: string, icon: string, text: string) =>
  sitePage(
    world,
    title,
    `${style}<article><img alt="" src="${world.mediaUrl}/production/icons/${icon}.png">${text}</article>`,
  );

/** Explains how to fill an album. Parents (type 1) fill other pages than teachers. */
export const operationGuide = (world: World, query: PlatformRequest['query']) =>
  guide(world, '成长档案操作指南', 'open-book', query.type === '1' ? forParents : forStaff);

/**
 * Read only when `operationGuide` runs, so it can stand below it.
 */
const forParents = `
<h2>和老师一起，记录宝贝的成长</h2>
<ol>
  <li><p>左右滑动翻页，点击“目录”直接到想看的一章。</p></li>
  <li><p>翻到“我的资料”“家庭介绍”“家长寄语”，点击“修改”填写。</p></li>
  <li><p>点击“添加记录”，写下宝贝在家的故事，或从班级动态里选照片。</p></li>
  <li><p>点击右上角“分享”，把档案发给家人。</p></li>
</ol>`;

const forStaff = `
<h2>一学期，一本档案</h2>
<ol>
  <li><p>在“档案设置”里定好班级主题，写好“我的老师”。</p></li>
  <li><p>打开孩子的档案，点击“添加记录”；一组照片也可以一次放进多个孩子的档案。</p></li>
  <li><p>学期末点击“评价报告”，逐项评价后生成报告。</p></li>
  <li><p>点击右上角“导出”，得到可以打印的PDF。</p></li>
</ol>`;

/** Describes the printed album. */
export const productGuide = (world: World) =>
  guide(
    world,
    '成长档案产品规格',
    'books',
    `
<h2>把这一学期捧在手里</h2>
<ul>
  <li><p>开本：16开，竖版</p></li>
  <li><p>内页：157克铜版纸，全彩印刷</p></li>
  <li><p>封面：硬壳精装，四款可选</p></li>
  <li><p>页数：满24页即可成册</p></li>
</ul>`,
  );
