import type { FormValues } from '../../../../../src/components/forms/formSchema.ts';
import type { World } from '../../../core/world.ts';
import { escapeHtml } from '../../../site/escapeHtml.ts';
import { scriptTag, sitePage } from '../../../site/page.ts';
import type { Schema } from '../schema.ts';
import { questionsHtml } from './questions.ts';
import { formStyle } from './style.ts';

type Shown = {
  title: string;
  schema: Schema;
  answers?: FormValues;
  isForFamily?: boolean;
  /** What stands below the questions, as HTML. */
  below?: string;
};

/** Where the answers go: the route of the API, and what is sent beside them. */
type Target = { method: 'post' | 'put'; path: string; record?: object };

/** A form to be filled in. The app is told when it has been handed in. */
export const fillInPage = (world: World, shown: Shown, { method, path, record = {} }: Target) =>
  sitePage(
    world,
    shown.title,
    `<form novalidate class="${shown.isForFamily ? 'for-family' : ''}" data-method="${method}" data-path="${path}" data-record="${escapeHtml(JSON.stringify(record))}"
      data-done="${escapeHtml('{"goBack":true}')}">
      ${body(shown)}
      <div class="foot"><output></output><button>提交</button></div>
    </form>${scriptTag(world, 'form/fillIn')}`,
  );

/** The same form as it will look to those who fill it in. */
export const previewPage = (world: World, shown: Shown) =>
  sitePage(
    world,
    shown.title,
    `<form inert><h1>${escapeHtml(shown.title)}</h1>${body(shown)}</form>${scriptTag(world, 'form/fillIn')}`,
  );

const body = ({ schema, answers, below = '' }: Shown) =>
  `<style>${formStyle}</style>${questionsHtml(schema, answers)}${below}`;
