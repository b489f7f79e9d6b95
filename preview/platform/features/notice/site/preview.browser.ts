/*
 * Fills the preview page from the app's messages and runs its music button. Each field of a
 * message is handed, as text, to the function of the same name in show, which writes it into the
 * page.
 */
import { onAppMessage } from '../../../site/browser/app.ts';
import { cleanHtml } from '../../../site/browser/cleanHtml.ts';
import { find } from '../../../site/browser/find.ts';

const music = find<HTMLAudioElement>('audio');
const player = find<HTMLButtonElement>('button');

/** Shows each field of the app's message. Fields that it leaves out stay unchanged. */
const show: Record<string, (value: string) => void> = {
  title: (text) => {
    find('h1').textContent = text;
  },
  htmlContent: (html) => {
    find('article').innerHTML = cleanHtml(html);
  },
  createUser: (name) => {
    find('address').textContent = name;
  },
  createTime: (seconds) => {
    // The app counts in seconds, Date in milliseconds. Zero, empty or unreadable values clear the
    // time.
    find('time').textContent = Number(seconds) > 0 ? timeText(new Date(Number(seconds) * 1000)) : '';
  },
  bgColor: (color) => {
    document.body.style.backgroundColor = color;
  },
  header: (address) => showPicture('#head', address),
  bottom: (address) => showPicture('#foot', address),
  musicUrl: (address) => {
    // The button's hidden state also records whether there is music, and the lines below rely on
    // it.
    player.hidden = !isWebAddress(address);
    if (player.hidden) music.removeAttribute('src');
    else music.src = address;
    // A browser plays no sound before the user has touched the page: then the button starts the music.
    if (!player.hidden) music.play().catch(() => {});
  },
};

function showPicture(selector: string, address: string) {
  const picture = find<HTMLImageElement>(selector);
  picture.hidden = !isWebAddress(address);
  if (!picture.hidden) picture.src = address;
}

const isWebAddress = (text: string) => /^https?:\/\//.test(text);

const timeText = (time: Date) => {
  const twoDigits = (value: number) => String(value).padStart(2, '0');
  const day = [time.getFullYear(), twoDigits(time.getMonth() + 1), twoDigits(time.getDate())].join('-');
  return `${day} ${twoDigits(time.getHours())}:${twoDigits(time.getMinutes())}`;
};

player.addEventListener('click', () => (music.paused ? music.play() : music.pause()));
// The label follows the audio's own events, so it is right however playback began. The page's
// style also turns the button while the label starts with 暂停.
for (const event of ['play', 'pause'])
  music.addEventListener(event, () => player.setAttribute('aria-label', music.paused ? '播放音乐' : '暂停音乐'));

// Null becomes empty text, which clears a title or hides a picture. Unknown fields are skipped.
onAppMessage((message) => {
  for (const [name, value] of Object.entries(message)) show[name]?.(String(value ?? ''));
});
