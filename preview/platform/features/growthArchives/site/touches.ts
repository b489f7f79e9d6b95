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

export const onTouch = (listener: (touched: Touched) => void) =>
  page.addEventListener('click', ({ target }) => {
    const element = (target as Element).closest<HTMLElement>('[data-id]');
    const { id = '', max } = element?.dataset ?? {};
    if (element instanceof HTMLImageElement)
      listener({
        id,
        source: element.src,
        width: element.width * PICTURE_SCALE,
        height: element.height * PICTURE_SCALE,
      });
    else if (element) listener({ id, text: element.textContent, maxLength: Number(max) });
  });

/** The app gets 6 times the size of a picture: it halves it, and a phone has several pixels per point. */
const PICTURE_SCALE = 6;
