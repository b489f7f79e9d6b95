import { onAppMessage, tellApp } from '../../../site/browser/app.ts';
import { find } from '../../../site/browser/find.ts';

const book = find('main');
const catalogue = find<HTMLDialogElement>('dialog');
const number = find<HTMLOutputElement>('output');
const [back, on] = [...document.querySelectorAll<HTMLButtonElement>('footer button')];

const pages = () => [...book.children] as HTMLElement[];
/** The index of the page that is shown. */
let place = 0;

function turnTo(next: number, behavior: ScrollBehavior = 'smooth') {
  book.scrollTo({ left: next * book.clientWidth, behavior });
}

/** Called when another page is shown: tells the app what is on it, and updates the footer. */
function show(next: number) {
  const { length } = pages();
  pages()[place]?.classList.remove('picking');
  place = next;
  tellApp(JSON.parse(pages()[place]?.dataset.state ?? '{}'));
  number.value = `${place + 1} / ${length}`;
  if (back) back.disabled = place === 0;
  if (on) on.disabled = place === length - 1;
}

book.addEventListener('scroll', () => {
  const next = Math.round(book.scrollLeft / book.clientWidth);
  if (next !== place) show(next);
});
back?.addEventListener('click', () => turnTo(place - 1));
on?.addEventListener('click', () => turnTo(place + 1));
addEventListener('resize', () => turnTo(place, 'instant'));

book.addEventListener('click', ({ target }) => {
  const touched = target as HTMLElement;
  const url = touched.closest<HTMLElement>('[data-url]')?.dataset.url;
  const picked = touched.closest<HTMLElement>('.picking [data-record]')?.dataset.record;
  if (picked) tellApp({ modify: true, recordId: Number(picked) });
  else if (url) tellApp({ viewMedia: true, url });
  pages()[place]?.classList.remove('picking');
});

/** Lists each chapter with the page on which it begins. */
function openCatalogue() {
  const chapters = pages().filter((page, index, all) => page.ariaLabel !== all[index - 1]?.ariaLabel);
  find('ol').replaceChildren(
    ...chapters.map((page) => {
      const row = document.createElement('li');
      const link = document.createElement('button');
      const at = pages().indexOf(page);
      for (const text of [page.ariaLabel ?? '', String(at + 1)])
        link.appendChild(document.createElement('span')).append(text);
      link.addEventListener('click', () => {
        catalogue.close();
        turnTo(at, 'instant');
      });
      row.append(link);
      return row;
    }),
  );
  catalogue.showModal();
}
catalogue.addEventListener('click', ({ target }) => target === catalogue && catalogue.close());

/** Loads the album's new layout, and stays on the same page. */
async function refresh() {
  const answer = await fetch(location.href);
  const fresh = new DOMParser().parseFromString(await answer.text(), 'text/html');
  const state = pages()[place]?.dataset.state;
  book.replaceChildren(...(fresh.querySelector('main')?.children ?? []));
  const states = pages().map((page) => page.dataset.state);
  const same = states[place] === state ? place : states.indexOf(state); // the pages that continue a record have the same state
  const next = same < 0 ? Math.min(place, pages().length - 1) : same;
  turnTo(next, 'instant');
  show(next);
}

onAppMessage((message) => {
  if (message.openCatalog === true) openCatalogue();
  if (message.modify === true) pages()[place]?.classList.add('picking');
  if (message.refresh === true) void refresh();
});
if (book.dataset.history === 'true') tellApp({ isHistory: true });
show(0);
