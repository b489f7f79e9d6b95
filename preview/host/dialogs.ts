import { element } from './dom.ts';

type Choice<T> = { text: string; value: T; main?: boolean };

/** Shows a dialog of the host above everything, as a native window is, and returns the value of the pressed button. */
export function showDialog<T>(title: string, content: string | HTMLElement, choices: Choice<T>[]): Promise<T> {
  return new Promise((done) => {
    const buttons = choices.map(({ text, value, main }) =>
      element(
        'button',
        {
          class: main ? 'main' : undefined,
          click: () => {
            mask.remove();
            done(value);
          },
        },
        text,
      ),
    );
    const card = element(
      'div',
      { class: 'dialog', role: 'dialog', 'aria-label': title },
      element('h2', {}, title),
      typeof content === 'string' ? element('p', {}, content) : content,
      element('footer', {}, ...buttons),
    );
    const mask = element('div', { class: 'mask' }, card);
    document.body.append(mask);
    buttons.at(-1)?.focus();
  });
}

export const showMessage = (title: string, content: string | HTMLElement) =>
  showDialog(title, content, [{ text: '知道了', value: undefined, main: true }]);
