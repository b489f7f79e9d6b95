const page = document.querySelector('#page') as HTMLElement;

export function draw(markup: string) {
  page.innerHTML = markup;
  for (const element of page.querySelectorAll('[data-id]')) element.setAttribute('role', 'button');
}

/** The picture or text that the user has tapped to change it. */
type Touched = { id: string } & (
  | { source: string; width: number; height: number }
  | { text: string; maxLength: number }
);

export const hearTouches = (hear: (touched: Touched) => void) =>
  page.addEventListener('click', ({ target }) => {
    const element = (target as Element).closest<HTMLElement>('[data-id]');
    const { id = '', max } = element?.dataset ?? {};
    if (element instanceof HTMLImageElement)
      hear({ id, source: element.src, width: element.width * SHARP, height: element.height * SHARP });
    else if (element) hear({ id, text: element.textContent, maxLength: Number(max) });
  });

/** The app gets 6 times the size of a picture: it halves it, and a phone has several pixels per point. */
const SHARP = 6;
