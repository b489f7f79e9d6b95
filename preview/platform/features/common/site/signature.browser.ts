import { tellApp } from '../../../site/browser/app.ts';
import { find } from '../../../site/browser/find.ts';

const canvas = find<HTMLCanvasElement>('canvas');
const pen = canvas.getContext('2d') as CanvasRenderingContext2D;
const hint = find('p');
const problem = find<HTMLOutputElement>('output');
/** The save button. Within a form of the app there is none: the picture is stored after each stroke. */
const save = document.querySelector<HTMLButtonElement>('#save');
const storeAddress = new URL('../../api/signature', (document.currentScript as HTMLScriptElement).src);

function clear() {
  canvas.width = canvas.clientWidth * devicePixelRatio;
  canvas.height = canvas.clientHeight * devicePixelRatio;
  pen.scale(devicePixelRatio, devicePixelRatio);
  pen.lineWidth = 4;
  pen.lineCap = pen.lineJoin = 'round';
  hint.hidden = false;
}

function drawTo({ offsetX, offsetY }: MouseEvent) {
  pen.lineTo(offsetX, offsetY);
  pen.stroke();
  pen.beginPath();
  pen.moveTo(offsetX, offsetY);
}

/** Stores the picture and returns whether the app has got its address. */
async function store() {
  problem.value = '';
  try {
    const answer = await fetch(storeAddress, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ picture: canvas.toDataURL('image/png') }),
    });
    const { url, message } = await answer.json();
    if (url) tellApp({ url });
    else problem.value = message;
    return Boolean(url);
  } catch {
    problem.value = '保存失败，请重试';
    return false;
  }
}

clear();
find('#clear').addEventListener('click', clear);

canvas.addEventListener('pointerdown', (event) => {
  canvas.setPointerCapture(event.pointerId);
  hint.hidden = true;
  pen.beginPath();
  pen.moveTo(event.offsetX, event.offsetY);
  drawTo(event);
});
canvas.addEventListener('pointermove', (event) => {
  if (event.buttons === 0) return;
  for (const point of event.getCoalescedEvents()) drawTo(point);
});

save?.addEventListener('click', async () => {
  if (!hint.hidden) return tellApp({});
  document.body.inert = true; // a stroke that is drawn now would be missing
  await store();
  document.body.inert = false;
});

if (!save) {
  // Stops the form from scrolling while the user draws.
  canvas.addEventListener('pointerdown', () => tellApp({ scrollEnabled: false }));
  // Stored one after the other, so that the last address is that of the whole signature.
  let stored = Promise.resolve();
  const storeNext = async () => {
    if (!(await store())) tellApp({ url: '' });
  };
  canvas.addEventListener('lostpointercapture', () => {
    tellApp({ scrollEnabled: true });
    stored = stored.then(storeNext);
  });
}
