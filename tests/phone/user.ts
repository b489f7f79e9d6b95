// What a user does with the phone.
import type { Step } from '../../preview/platform/feature.ts';
import type { Phone } from './phone.ts';
import { allViews, type ViewNode } from './views.ts';

export type Act = Step | { scan: string };

/** Presses the newest control with this text or label. Returns false if there is none. */
export function press(phone: Phone, words: string) {
  const control = [...allViews(phone.views)].findLast((view) => view.props.onClick && hasText(view, words));
  if (control) phone.sendEvent(control.handle, 'topClick', { target: control.tag });
  return control !== undefined;
}

/** Whether the view or anything in it has these words. Of nested controls, `press` takes the innermost. */
const hasText = ({ props, children }: ViewNode, words: string): boolean =>
  props.text === words || props.accessibilityLabel === words || children.some((child) => hasText(child, words));

/** Types into the newest text field, such as a search. */
export function write(phone: Phone, text: string) {
  const field = newestField(phone);
  if (field) phone.type(field, () => text);
}

/** Presses the keyboard's submit key in the newest text field. */
export function submit(phone: Phone, text: string) {
  const field = newestField(phone);
  if (field) phone.sendEvent(field.handle, 'topSubmitEditing', { target: field.tag, text });
}

const newestField = (phone: Phone) => [...allViews(phone.views)].findLast(({ name }) => name.includes('TextInput'));

/** Holds a code before the camera. */
function scan(phone: Phone, data: string) {
  const camera = [...allViews(phone.views)].findLast(({ name }) => name.includes('ExpoCamera'));
  if (camera) phone.sendEvent(camera.handle, 'topBarcodeScanned', { target: camera.tag, type: 'ean13', data });
}

/** Types pinyin into every field that takes Chinese: the letters stay there until characters replace them. */
export async function typePinyin(phone: Phone) {
  const fields = [...allViews(phone.views)].filter(
    ({ name, props }) => name.includes('TextInput') && props.editable !== false && !props.keyboardType,
  );
  phone.isSpelling = true;
  for (const letter of fields.length > 0 ? 'nihao' : '') {
    for (const field of fields) phone.type(field, (text) => text + letter);
    await new Promise((done) => setTimeout(done, 50));
  }
  phone.isSpelling = false;
}

/** Does the acts in turn. Returns the words of a control that isn't there, or undefined. */
export async function performSteps(phone: Phone, acts: Act[]) {
  for (const step of acts) {
    if (typeof step === 'object' && 'scan' in step) scan(phone, step.scan);
    else if (typeof step === 'object') {
      write(phone, step.type);
      await waitUntilIdle(phone);
      submit(phone, step.type);
    } else if (!press(phone, step)) return step;
    await waitUntilIdle(phone);
  }
  return undefined;
}

/**
 * Waits until the app has sent no request and rendered nothing for a while. A screen with a clock never stops rendering: there
 * it is enough that no request is in flight. Counts turns instead of time, as the machine may be busy.
 */
export async function waitUntilIdle(phone: Phone) {
  let renderCount = 0;
  for (let turn = 0, answered = 0, quiet = 0; turn < 1000 && answered < 64 && quiet < 16; turn++) {
    await new Promise((done) => setTimeout(done, 25));
    answered = phone.pendingRequests === 0 ? answered + 1 : 0;
    quiet = phone.pendingRequests === 0 && phone.renderCount === renderCount ? quiet + 1 : 0;
    renderCount = phone.renderCount;
  }
}
