import type { World } from '../../../core/world.ts';
import { escapeHtml } from '../../../site/escapeHtml.ts';
import { lineIcon } from '../../../site/lineIcon.ts';
import { sitePage } from '../../../site/page.ts';
import type { Target } from '../../../site/sentForm.ts';
import { kinds, type Question, type Schema, type Widget } from '../schema.ts';
import { rowsForm, rowsHtml } from './rows.ts';

type Design = {
  /** The word for what is designed, such as "台账". */
  thing: string;
  /** The field for its name, and the greatest length of the name. */
  name: { field: string; longest: number };
  /** The route that creates it. A change is sent to the same path with the id added. */
  path: string;
  stored?: { id: number; name: string; schema: Schema };
  /** The template that a new one starts from, if it doesn't start blank. */
  template?: { id: number; name: string; questions: Question[] };
  /** The feature's own settings, as HTML. */
  settings: string;
};

/** The page on which a form is designed: its name, its questions and the feature's own settings. */
export function designerPage(world: World, { thing, name, path, stored, template, settings }: Design) {
  const title = `${stored ? '修改' : '创建'}${thing}`;
  const start = template ?? { name: '', questions: [{ title: '', widget: 'input' }] };
  const questions = stored ? questionsOf(stored.schema) : start.questions;
  const done = { goBack: 2, from: template ? 'template' : 'blank' };
  const target: Target = stored
    ? { method: 'put', path: `${path}/${stored.id}`, done }
    : { method: 'post', path, record: { templateId: template?.id }, done };
  return sitePage(
    world,
    title,
    `<style>
  .top { position: sticky; top: 0; z-index: 1; display: grid; grid-template-columns: 48px 1fr 48px; place-items: center; height: 64px; background: #fff; }
  .top h1 { margin: 0; font-size: 16px; }
  .top button { width: 48px; height: 44px; padding: 12px; background: none; color: #333; }
  dialog { width: 240px; padding: 20px; border: 0; border-radius: 12px; text-align: center; }
  dialog::backdrop { background: #0006; }
  dialog p { margin: 8px 0 16px; }
  li:has([data-has-options]:checked) .hint, li:not(:has([data-has-options]:checked)) .options { display: none; }
</style>
${rowsForm(
  world,
  target,
  '发布',
  `<header class="top"><button type="button" value="back" aria-label="返回">${lineIcon('caret-left')}</button><h1>${title}</h1></header>
<section><label>${thing}名称<input name="${name.field}" maxlength="${name.longest}" value="${escapeHtml((stored ?? start).name)}" placeholder="请输入"></label></section>
<section><h2>表单内容</h2>${rowsHtml('questions', '添加一项', questions, questionRow)}</section>
${settings}
<dialog><strong>确认离开？</strong><p>当前修改尚未保存，离开后将丢失。</p>
  <button type="button" value="stay">继续编辑</button> <button type="button" value="leave">离开</button></dialog>`,
)}`,
  );
}

/** Converts the questions of a schema to those of the designer. */
const questionsOf = ({ properties }: Schema): Question[] =>
  Object.entries(properties).map(([key, { title = '', widget, required, placeholder, props }]) => ({
    ...{ key, title, widget: widget as Widget, required, placeholder },
    options: props?.options?.map(({ label }) => label),
  }));

function questionRow({ key = '', title, widget, required, placeholder = '', options = [] }: Partial<Question> = {}) {
  const choices = Object.entries(kinds).map(([kind, { label, ...rest }]) => {
    const mark = 'hasOptions' in rest ? 'data-has-options' : '';
    return `<option value="${kind}" ${mark} ${kind === widget ? 'selected' : ''}>${label}</option>`;
  });
  return `
<input type="hidden" name="key" value="${escapeHtml(key)}">
<input name="title" maxlength="20" aria-label="名称" placeholder="名称，例如：数量" value="${escapeHtml(title ?? '')}">
<select name="widget" aria-label="类型">${choices.join('')}</select>
<input name="placeholder" class="hint" maxlength="50" aria-label="提示" placeholder="提示文字（选填）" value="${escapeHtml(placeholder)}">
<input name="options" class="options" data-list aria-label="选项" placeholder="选项，用逗号分开" value="${escapeHtml(options.join('，'))}">
<label><input type="checkbox" name="required" ${required ? 'checked' : ''}>必填</label>`;
}
