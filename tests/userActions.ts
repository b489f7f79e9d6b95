import { expect, type Locator, type Page } from '@playwright/test';

/**
 * Presses a button of the page in front, the last one with this name: the screens below stay in the page. Waits while the button
 * is busy.
 */
export const press = (page: Page, name: string | RegExp) =>
  button(page, name).and(page.locator(IN_FRONT)).last().and(page.locator(IDLE)).click();

/** Not on a covered page. Without this, a click could wait forever for a button below, while the page in front is still loading. */
const IN_FRONT = ':not([inert] *)';
const IDLE = ':not([aria-busy=true])';

export const button = (page: Page | Locator, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/** Two quick taps, on one control or on two. Their timestamps are `pause` ms apart, as a busy machine may deliver them later. */
export async function doubleTap(page: Page, pause: number, first: Locator, second = first) {
  // From now on, content that has just appeared ignores taps for as long as on a phone.
  await page.evaluate(() => document.documentElement.setAttribute('data-double-tapped', ''));
  const places: { x: number; y: number }[] = [];
  for (const target of [first, second]) {
    await target.click({ trial: true }); // waits until it no longer moves
    places.push(await middleOf(target));
  }
  const devtools = await page.context().newCDPSession(page);
  const start = Date.now();
  const taps = places.map(async ({ x, y }, index) => {
    if (index > 0) await new Promise((done) => setTimeout(done, pause));
    const timestamp = (start + index * pause) / 1000;
    await Promise.all([
      devtools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }], timestamp }),
      devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp }),
    ]);
  });
  await Promise.all(taps);
}

/** Taps a text of the page in front. Unlike `press`, it needs no button. */
export const tap = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).and(page.locator(IN_FRONT)).filter({ visible: true }).last().click();

/**
 * Expects a text on the page, or in a toast since the last tap: a toast is gone after a second and a half, which a busy machine
 * may miss.
 */
export const sees = (page: Page, text: string | RegExp) =>
  expect
    .poll(async () => (await wasInToast(page, text)) || page.getByText(text, { exact: true }).last().isVisible(), {
      message: `the user should see "${text}"`,
      intervals: [100],
    })
    .toBe(true);

/** Each toast counts once, and never after a newer one. */
const wasInToast = (page: Page, text: string | RegExp) =>
  page
    .evaluate((expected) => {
      const { toasts = [] } = window as { toasts?: { text: string }[] };
      const index = toasts.findIndex(({ text }) =>
        typeof expected === 'string' ? text === expected : expected.test(text),
      );
      return index >= 0 && toasts.splice(0, index + 1).length > 0;
    }, text)
    .catch(() => false); // the page is just being loaded

/** The card that holds a text. */
export const card = (page: Page, text: string | RegExp) => page.getByRole('group').filter({ hasText: text });

/** Chooses an option in each column of a picker, and confirms. */
export async function chooseOption(page: Page, ...names: (string | RegExp)[]) {
  for (const name of names) await page.getByRole('radio', { name, exact: true }).last().click();
  await press(page, '确定');
}

/** Waits until no toast is shown: while one is, the app shows no other. */
export const waitForNoToast = (page: Page) => expect(page.getByRole('alert')).toHaveCount(0);

/** Waits until a voice recording has run for a second or longer. */
export const waitForRecording = (page: Page) => expect(page.getByText(/^00:(?!00)/)).toBeVisible();

/** Holds back the requests to an address until the returned function is called. */
export async function holdRequests(page: Page, address: string | RegExp, method?: string) {
  const release = Promise.withResolvers<void>();
  await page.route(address, async (route, request) => {
    if (!method || request.method() === method) await release.promise;
    await route.fallback();
  });
  return release.resolve;
}

/** Keeps files uploading until the returned function is called. */
export const holdUploads = (page: Page) => holdRequests(page, /^http:\/\/127\./, 'PUT');

/** The root view in front. */
export const front = (page: Page) => page.locator('.root').last();

/** The web page that the app shows in front. */
export const webPage = (page: Page) => page.locator('iframe').last().contentFrame();

/** Draws on the signature page in front, as soon as that takes strokes. */
export const sign = (page: Page) =>
  expect(async () => {
    await draw(page);
    await expect(webPage(page).getByText('请在此处签名')).toBeHidden({ timeout: 500 });
  }).toPass();

export async function signAndSave(page: Page) {
  await sign(page);
  await webPage(page).getByText('保存').click();
}

async function draw(page: Page) {
  const pad = webPage(page).getByLabel('签名区');
  await expect(pad).toBeVisible(); // the page shows nothing before it takes strokes, not even the hint
  const box = await pad.boundingBox();
  if (!box) throw new Error('The signature pad is missing');
  const pointAt = (x: number, y: number) => [box.x + box.width * x, box.y + box.height * y] as const;
  await page.mouse.move(...pointAt(0.3, 0.2));
  await page.mouse.down();
  for (const step of [0.3, 0.4, 0.5, 0.6, 0.7]) await page.mouse.move(...pointAt(step % 0.2 > 0.05 ? 0.3 : 0.7, step));
  await page.mouse.up();
}

async function middleOf(control: Locator) {
  const box = await control.boundingBox();
  if (!box) throw new Error('The control is not on the page');
  return { x: box.x + box.width / 2, y: box.y + box.height / 2, width: box.width };
}

/** Drags an item of a `SortableGrid` to the place of another one, after holding it until it can be moved. */
export async function dragTo(page: Page, item: Locator, place: Locator) {
  let from = await middleOf(item);
  const hasStopped = async () => {
    const before = from;
    from = await middleOf(item);
    return JSON.stringify(from) === JSON.stringify(before);
  };
  await expect.poll(hasStopped, { intervals: [100] }).toBe(true); // it may still be moving from an earlier drag
  const to = await middleOf(place);
  const devtools = await page.context().newCDPSession(page);
  const touch = (type: `touch${'Start' | 'Move' | 'End' | 'Cancel'}`, ...touchPoints: { x: number; y: number }[]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints });

  const isLifted = async () => (await middleOf(item)).width > from.width;
  await expect(async () => {
    await touch('touchStart', { x: from.x, y: from.y });
    // An item that has just appeared can't be lifted yet.
    await expect
      .poll(isLifted, { timeout: 1000 })
      .toBe(true)
      .catch(() => touch('touchCancel'));
    expect(await isLifted()).toBe(true);
  }).toPass();
  const pointAt = (part: number) => ({ x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part });
  for (const part of [0.25, 0.5, 0.75, 1]) await touch('touchMove', pointAt(part));
  const axis = Math.abs(to.y - from.y) < 10 ? 'x' : 'y'; // along a row, or between rows
  await expect.poll(async () => Math.abs((await middleOf(item))[axis] - to[axis])).toBeLessThan(10);
  await touch('touchEnd');
}

/** A Chinese keyboard: the letters that are typed stay in the field until the chosen characters replace them. */
export async function pinyinKeyboard(page: Page) {
  const keyboard = await page.context().newCDPSession(page);
  const choose = (characters: string) => keyboard.send('Input.insertText', { text: characters });
  const spell = async (letters: string) => {
    for (let end = 1; end <= letters.length; end++) {
      const typed = letters.slice(0, end);
      await keyboard.send('Input.imeSetComposition', { text: typed, selectionStart: end, selectionEnd: end });
    }
  };
  return { spell, choose };
}

/** Swipes a row to the left, which shows the buttons behind it. */
export async function swipeLeft(page: Page, row: Locator) {
  await row.click({ trial: true }); // waits until it no longer moves
  const box = await row.boundingBox();
  if (!box) throw new Error('The row is not on the page');
  await page.mouse.move(box.x + 250, box.y + 30);
  await page.mouse.down();
  await page.mouse.move(box.x + 200, box.y + 30);
  await page.mouse.move(box.x + 100, box.y + 30);
  await page.mouse.up();
}

type Host = Omit<Window['host'], 'calls'>;

/** Calls a method of `window.host`. */
export const host = <Method extends keyof Host>(page: Page, method: Method, ...args: Parameters<Host[Method]>) =>
  page.evaluate(([name, values]) => (window.host[name] as (...values: unknown[]) => unknown)(...values), [
    method,
    args,
  ] as const);

export const pressBackKey = (page: Page) => host(page, 'back');

/** Opens another root view on top, and goes back. */
export async function visitOtherPage(page: Page) {
  await host(page, 'open', 'rn://ExampleStack');
  await sees(page, 'UI案例');
  await pressBackKey(page);
}

/** Switches to another app, or locks the phone, while `meanwhile` runs. */
export async function leaveApp(page: Page, meanwhile: () => Promise<unknown>) {
  const setVisibility = (visibilityState: DocumentVisibilityState) =>
    page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, visibilityState);
  await setVisibility('hidden');
  await meanwhile();
  await setVisibility('visible');
}
