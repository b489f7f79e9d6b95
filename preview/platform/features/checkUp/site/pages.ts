import { stackLink } from '../../../../../src/utils/links.ts';
import type { Account } from '../../../core/account.ts';
import { randomFrom } from '../../../core/random.ts';
import { refuse } from '../../../core/reply.ts';
import type { World } from '../../../core/world.ts';
import { chosenChild } from '../../../school/family.ts';
import { allClasses, findStaff, studentsOf } from '../../../school/school.ts';
import { escapeHtml } from '../../../site/escapeHtml.ts';
import { scriptTag, sitePage } from '../../../site/page.ts';

/** The children of the teacher's class, or of the school's first one. It only shows values: nothing can be measured here. */
export function classPage(world: World, { userInfo }: Account) {
  const [own = allClasses(world)[0]?.id ?? 0] = userInfo.teacherId ? findStaff(world, userInfo.teacherId).classIds : [];
  const today = world.now().format('YYYY-MM-DD');
  const rows = studentsOf(world, own).map(({ id, name }) => [name, temperature(id, today), '正常']);
  rows.unshift([messageButton({ router: stackLink('MedicineStack') }, '今日服药')]);
  return page(world, '晨午检', table(['宝贝', '体温', '情况'], rows), messageButton({ title: '晨午检统计' }, '统计'));
}

/** A child's measurements of the last days. */
export function childPage(world: World, user: Account) {
  const child = chosenChild(world, user) ?? refuse(404, '没有找到宝贝');
  const days = Array.from({ length: 7 }, (_, index) => world.now().subtract(index, 'day').format('YYYY-MM-DD'));
  const rows = days.map((day) => [day, temperature(child.id, day), '正常']);
  return page(world, `${child.name}的晨午检`, table(['日期', '体温', '情况'], rows));
}

export const closedPage = (world: World) =>
  sitePage(
    world,
    '晨午检',
    `<main><img alt="" src="${world.mediaUrl}/production/icons/thermometer.png"><h1>晨午检服务尚未开通</h1><p>接入晨检设备后，可在这里查看每个宝贝的体温和健康情况。</p></main>`,
  );

const temperature = (id: number, day: string) => `36.${randomFrom('check-up', id, day).below(9)}℃`;

/** A button that posts a message to the app. */
const messageButton = (message: object, name: string) =>
  `<button value="${escapeHtml(JSON.stringify(message))}">${escapeHtml(name)}</button>`;

const table = (heads: string[], rows: string[][]) =>
  `<table><tr>${heads.map((head) => `<th>${head}`).join('')}</tr>
${rows.map((cells) => `<tr>${cells.map((cell) => `<td>${cell}`).join('')}</tr>`).join('')}</table>`;

const page = (world: World, title: string, body: string, more = '') =>
  sitePage(
    world,
    title,
    `<style>
  header { display: flex; align-items: center; justify-content: space-between; height: 56px; padding: 0 16px; background: #fff; }
  header span { min-width: 40px; }
  button { padding: 0; border: 0; background: none; color: #4e78ff; font: inherit; }
  table { width: 100%; border-collapse: collapse; background: #fff; }
  th, td { padding: 12px 16px; border-top: 1px solid #eef0f4; text-align: left; font-weight: 400; }
  th { color: #8a93a6; font-size: 14px; }
</style>
<header><span>${messageButton({ goBack: 1 }, '返回')}</span><h1>${escapeHtml(title)}</h1><span>${more}</span></header>
${body}${scriptTag(world, 'checkUp/pages')}`,
  );
