/*
 * Runs the album in the browser as a row of pages that scrolls sideways, and tells the app what is
 * on the page in view. Buttons and catalogue only scroll, through `turnTo`; the scroll listener
 * notices that another page has been reached and calls `show`, the one place that changes
 * `pageIndex`. Messages from the app open the catalogue, let the user pick a record, or reload the
 * pages.
 */
import { onAppMessage, tellApp } from '../../../site/browser/app.ts';
import { find } from '../../../site/browser/find.ts';

const book = find('main');
const catalogue = find<HTMLDialogElement>('dialog');
const pageNumber = find<HTMLOutputElement>('output');
const [previousButton, nextButton] = [...document.querySelectorAll<HTMLButtonElement>('footer button')];

/**
 * Read anew on each call, because `refresh` replaces the children of `book`.
 */
const pages = () => [...book.children] as HTMLElement[];
/** The index of the page that is shown. */
let pageIndex = 0;

function turnTo(next: number, behavior: ScrollBehavior = 'smooth') {
  book.scrollTo({ left: next * book.clientWidth, behavior });
}

/** Called when another page is shown: tells the app what is on it, and updates the footer. */
function show(next: number) {
  const { length } = pages();
  // Must come before `pageIndex` changes, as it ends picking on the page that is being left.
  pages()[pageIndex]?.classList.remove('picking');
  pageIndex = next;
  tellApp(JSON.parse(pages()[pageIndex]?.dataset.state ?? '{}'));
  pageNumber.value = `${pageIndex + 1} / ${length}`;
  if (previousButton) previousButton.disabled = pageIndex === 0;
  if (nextButton) nextButton.disabled = pageIndex === length - 1;
}

book.addEventListener('scroll', () => {
  // The nearest page counts: with a width of 400, a position of 590 is still page index 1, and 610
  // is index 2. The comparison below keeps the many scroll events from reporting the same page
  // again.
  const next = Math.round(book.scrollLeft / book.clientWidth);
  if (next !== pageIndex) show(next);
});
previousButton?.addEventListener('click', () => turnTo(pageIndex - 1));
nextButton?.addEventListener('click', () => turnTo(pageIndex + 1));
// The old scroll position no longer fits the index once the width has changed.
addEventListener('resize', () => turnTo(pageIndex, 'instant'));

book.addEventListener('click', ({ target }) => {
  const touched = target as HTMLElement;
  const url = touched.closest<HTMLElement>('[data-url]')?.dataset.url;
  const picked = touched.closest<HTMLElement>('.picking [data-record]')?.dataset.record;
  // While picking, a touch inside a record chooses the record, even if it lands on a video.
  if (picked) tellApp({ modify: true, recordId: Number(picked) });
  else if (url) tellApp({ viewMedia: true, url });
  pages()[pageIndex]?.classList.remove('picking');
});

/** Lists each chapter with the page on which it begins. */
function openCatalogue() {
  // Labels A, A, B keep the first and third page. The first page has no predecessor and is kept.
  const chapters = pages().filter((page, index, all) => page.ariaLabel !== all[index - 1]?.ariaLabel);
  find('ol').replaceChildren(
    ...chapters.map((page) => {
      const row = document.createElement('li');
      const link = document.createElement('button');
      const index = pages().indexOf(page);
      for (const text of [page.ariaLabel ?? '', String(index + 1)])
        link.appendChild(document.createElement('span')).append(text);
      link.addEventListener('click', () => {
        catalogue.close();
        turnTo(index, 'instant');
      });
      row.append(link);
      return row;
    }),
  );
  catalogue.showModal();
}
// A click on the backdrop has the dialog itself as its target, a click on a row doesn't.
catalogue.addEventListener('click', ({ target }) => target === catalogue && catalogue.close());

/** Loads the album's new layout, and stays on the same page. */
async function refresh() {
  const answer = await fetch(location.href);
  const newDocument = new DOMParser().parseFromString(await answer.text(), 'text/html');
  // Has to be read before the old pages are replaced.
  const state = pages()[pageIndex]?.dataset.state;
  book.replaceChildren(...(newDocument.querySelector('main')?.children ?? []));
  const states = pages().map((page) => page.dataset.state);
  const sameIndex = states[pageIndex] === state ? pageIndex : states.indexOf(state); // the pages that continue a record have the same state
  // If the page is gone, the index is limited to the last page: index 5 in an album that now has
  // four pages becomes 3.
  const next = sameIndex < 0 ? Math.min(pageIndex, pages().length - 1) : sameIndex;
  turnTo(next, 'instant');
  // Called directly, because no scroll event follows if the position stays the same, while the
  // state and the page count may be new.
  show(next);
}

onAppMessage((message) => {
  if (message.openCatalog === true) openCatalogue();
  if (message.modify === true) pages()[pageIndex]?.classList.add('picking');
  if (message.refresh === true) void refresh();
});
if (book.dataset.history === 'true') tellApp({ isHistory: true });
show(0);
