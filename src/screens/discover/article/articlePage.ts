import { iconPaths } from '#/assets/images/icons';
import type { IconName } from '#/kit';
import type { ContentDetail, ContentResource } from '#/screens/discover/requests';
import type { Id } from '#/services/serviceAddresses';
import { isTeacher } from '#/utils/build';
import { cleanHtml } from '#/utils/cleanHtml';
import { getRemoteIcon } from '#/utils/fileIcons';
import { type Html, html } from '#/utils/html';
import { formatNumber } from '#/utils/numbers';
import { articleStyle } from './articleStyle';
import { transformFileList } from './transformFileList';

/** The baby task that belongs to an article. */
type Task = { id: Id; content: string };

/** The HTML of an article's page, with all its buttons. */
export function articlePage(detail: Partial<ContentDetail>, task?: Task) {
  const files = detail.resources ?? [];
  return String(html`${articleStyle}
${head(detail)}
${isTeacher && (files.length > 0 || task) ? tabBar(files.length > 0, Boolean(task)) : ''}
<main id="content">${cleanHtml(detail.content)}</main>
${files.length > 0 ? fileSection(files) : ''}
${task && taskSection(task)}
<footer>
  <p>----end----</p>
  <p>本网转载文章旨在传播有益信息，如果本文及其素材无意中侵犯了您的版权或其他相关知识产权，请及时联系我们，我们在核实后将在第一时间予以删除。</p>
  <p>本网原创文章版权归本网所有，转载需标明出处。</p>
</footer>
<div id="discover-detail-ad-space" aria-hidden="true"></div>`);
}

const head = ({ title, subtitle, tags, pv, isLike, isFav }: Partial<ContentDetail>) => html`<header id="head">
  <h1>${title}</h1>
  <p class="quiet">${subtitle}</p>
  <div class="row">
    <div class="tags">${tags?.map(({ tagName }) => html`<span>${tagName}</span>`)}</div>
    ${pv ? html`<span class="quiet">${icon('eye')} ${formatNumber(pv)}</span>` : ''}
    ${markButton('like', '点赞', Boolean(isLike), ['heart', 'heart-fill'])}
    ${markButton('collect', '收藏', Boolean(isFav), ['star', 'star-fill'])}
  </div>
</header>`;

const markButton = (type: string, label: string, isOn: boolean, [off, on]: [IconName, IconName]) =>
  html`<button role="checkbox" data-action="mark" data-mark="${type}" aria-label="${label}" aria-checked="${String(isOn)}">${icon(off)}${icon(on)}</button>`;

const tabBar = (hasFiles: boolean, hasTask: boolean) => html`<nav id="tabs" role="tablist">
  ${tab('head', '简介', true)}${hasFiles ? tab('files', '资源明细') : ''}${hasTask ? tab('task', '亲子任务') : ''}
</nav>`;

const tab = (section: string, title: string, isCurrent = false) =>
  html`<button role="tab" data-action="tab" data-tab="${section}" aria-selected="${String(isCurrent)}">${title}</button>`;

const fileSection = (resources: readonly ContentResource[]) => html`<section id="files">
  <h2>资源明细</h2>
  ${transformFileList(resources).map(({ label, files }) => [
    label && html`<h3><img src="${getRemoteIcon('folder')}" alt="">${label}${icon('caret-down')}</h3>`,
    ...files.map(fileRow),
  ])}
</section>`;

/** Only teachers have a space to which a file can be saved. */
const fileRow = ({ id, originName }: ContentResource) => html`<div class="file" role="group" aria-label="${originName}">
  <img src="${getRemoteIcon(originName)}" alt="">
  <span>${originName}</span>
  <div>
    ${isTeacher ? html`<button class="filled" data-action="send" data-send="shareRoom" data-id="${id}">${icon('share-network')}转入我的空间</button>` : ''}
    <button class="plain" data-action="send" data-send="fileView" data-id="${id}">预览</button>
  </div>
</div>`;

/** How many characters of a task show before it is expanded. */
const SHORT_LENGTH = 50;

/** The baby task. Families read it; teachers can also assign it. */
function taskSection({ content }: Task) {
  const isLong = content.length > SHORT_LENGTH;
  return html`<section id="task">
  <h2>亲子任务</h2>
  <p class="box" data-form>${content.slice(0, SHORT_LENGTH)}${isLong ? html`<button class="plain" data-action="unfold">更多</button>` : ''}</p>
  ${isLong ? html`<p class="box" data-form hidden>${content}<button class="plain" data-action="unfold">收起</button></p>` : ''}
  ${isTeacher ? html`<button class="publish" data-action="send" data-send="task">布置“练一练”</button><p class="quiet tip">更好的实现教育目标哦~</p>` : ''}
</section>`;
}

const icon = (name: IconName): Html =>
  html`<svg viewBox="0 0 256 256" width="18" height="18" fill="currentColor" aria-hidden="true"><path d="${iconPaths[name]}"/></svg>`;
