import type { FormValues } from '../../../../../src/components/designedForms/formSchema.ts';
import type { World } from '../../../core/world.ts';
import { escapeHtml } from '../../../site/escapeHtml.ts';
import { scriptTag, sitePage } from '../../../site/page.ts';
import { sentForm, type Target } from '../../../site/sentForm.ts';
import type { Schema } from '../schema.ts';
import { questionsHtml } from './questions.ts';
import { familyStyle, formStyle } from './style.ts';

type FormView = {
  title: string;
  schema: Schema;
  answers?: FormValues;
  isForFamily?: boolean;
  /** The content below the questions, as HTML. */
  below?: string;
};

/** A form to fill in. When it has been submitted, the page tells the app. */
export const fillInPage = (world: World, view: FormView, target: Omit<Target, 'done'>) =>
  sitePage(
    world,
    view.title,
    `${sentForm({ ...target, done: { goBack: true } }, '提交', body(view))}${scriptTag(world, 'form/fillIn')}`,
  );

/** A form as its users will see it. Nothing on it can be touched. */
export const previewPage = (world: World, view: FormView) =>
  sitePage(
    world,
    view.title,
    `<form inert><h1>${escapeHtml(view.title)}</h1>${body(view)}</form>${scriptTag(world, 'form/fillIn')}`,
  );

const body = ({ schema, answers, isForFamily, below = '' }: FormView) =>
  `<style>${formStyle}${isForFamily ? familyStyle : ''}</style>${questionsHtml(schema, answers)}${below}`;
