// The native text fields. Each keeps its own text, which a key changes before the app hears of it. The app's answer comes
// later: the field takes it where it knows of all keys, and a Chinese keyboard loses its letters if it is another text.
import type { Phone } from './phone.ts';
import { allViews, type ViewNode } from './views.ts';

type Field = {
  text: string;
  /** How many keys it has told of. */
  keys: number;
  /** What the app has drawn last: only a change of it is an answer. */
  drawn: string;
};

export function textFields(phone: Phone) {
  const fields = new Map<number, Field>();

  function answer(field: Field, text: string, keys: number) {
    if (keys < field.keys || text === field.text) return;
    if (phone.isSpelling) phone.fault(`pinyin can't be typed: "${field.text}" becomes "${text}"`);
    phone.isSpelling = false; // the rest follows from that
    field.text = text;
  }

  phone.type = ({ tag, handle }, change) => {
    const field = fields.get(tag);
    if (!field) return;
    field.text = change(field.text);
    field.keys++;
    phone.hear(handle, 'topChange', { target: tag, text: field.text, eventCount: field.keys });
  };

  return {
    /** A picture is complete. */
    draw() {
      for (const { tag, name, props } of allViews(phone.views)) {
        if (!name.includes('TextInput')) continue;
        const { text = '', mostRecentEventCount = 0 } = props;
        const field = fields.get(tag) ?? { text, keys: 0, drawn: text };
        fields.set(tag, field);
        if (text !== field.drawn) answer(field, text, mostRecentEventCount);
        field.drawn = text;
      }
    },
    command({ tag }: ViewNode, name: string, [keys, text]: [number, string | null]) {
      const field = fields.get(tag);
      if (name === 'setTextAndSelection' && field && text !== null) answer(field, text, keys);
    },
  };
}
