// Simulates the native text fields. A key press changes the field's text before the app is told. The app's text comes later:
// the field ignores it if more keys were pressed since. If it differs while pinyin is being typed, the letters are lost.
import type { Phone } from './phone.ts';
import { allViews, type ViewNode } from './views.ts';

type Field = {
  text: string;
  /** The number of key presses that the app was told of. */
  keyPresses: number;
  /** The text that the app rendered last. The app sets the field's text only by rendering another one. */
  renderedText: string;
};

export function textFields(phone: Phone) {
  const fields = new Map<number, Field>();

  function setText(field: Field, text: string, keyPresses: number) {
    if (keyPresses < field.keyPresses || text === field.text) return;
    if (phone.isSpelling)
      phone.fault(
        `pinyin can't be typed: the app changes "${field.text}" to "${text}" before the user has chosen the characters`,
      );
    phone.isSpelling = false; // reports the first fault only: the rest follows from it
    field.text = text;
  }

  phone.type = ({ tag, handle }, change) => {
    const field = fields.get(tag);
    if (!field) return;
    field.text = change(field.text);
    field.keyPresses++;
    phone.sendEvent(handle, 'topChange', { target: tag, text: field.text, eventCount: field.keyPresses });
  };

  return {
    /** Called when React has rendered a whole tree. */
    onRender() {
      for (const { tag, name, props } of allViews(phone.views)) {
        if (!name.includes('TextInput')) continue;
        const { text = '', mostRecentEventCount = 0 } = props;
        const field = fields.get(tag) ?? { text, keyPresses: 0, renderedText: text };
        fields.set(tag, field);
        if (text !== field.renderedText) setText(field, text, mostRecentEventCount);
        field.renderedText = text;
      }
    },
    command({ tag }: ViewNode, name: string, [keyPresses, text]: [number, string | null]) {
      const field = fields.get(tag);
      if (name === 'setTextAndSelection' && field && text !== null) setText(field, text, keyPresses);
    },
  };
}
