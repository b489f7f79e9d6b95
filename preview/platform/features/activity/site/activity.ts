import type { Query } from '../../../core/request.ts';
import type { World } from '../../../core/world.ts';
import { escapeHtml } from '../../../site/escapeHtml.ts';
import { scriptTag, sitePage } from '../../../site/page.ts';

/** The messages that the page can send to the app. The app opens any other text as a link. */
const messages = {
  邀请亲友: 'Invite_family',
  做任务: 'Do_task',
  返回上一页: 'goBack',
  重新加载: 'cookieSetOver',
  去发布动态: 'app://app/moment/publish',
};

/** The page of a red-flower activity. It has a button for each message, and counts how often it was told to load its data. */
export function activityPage(world: World, { id = '', title = '' }: Query) {
  const buttons = Object.entries(messages).map(([name, message]) => `<button value="${message}">${name}</button>`);
  return sitePage(
    world,
    '小红花活动',
    `<style>
      button { padding: 8px 20px; border: 0; border-radius: 20px; color: #fff; background: #ff6767; font: inherit; }
    </style>
    <main>
      <h1>${escapeHtml(decodeURIComponent(String(title)))}</h1>
      <p>活动 ${escapeHtml(String(id))}</p>
      <p><output>还没有数据</output></p>
      ${buttons.join('')}
    </main>${scriptTag(world, 'activity/activity')}`,
  );
}
