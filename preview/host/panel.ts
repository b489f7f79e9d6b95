import type { Boot } from '../boot.ts';
import { element } from './dom.ts';

/** Methods that are called so often that they would hide the rest of the list. */
const HIDDEN = ['getSensorsAnalyticsState', 'getSensorsAnalyticsRootVisibility'];

/** The page in a wide window: the phone in a frame, and beside it the settings and the calls that the host has received. */
export function panel(boot: Boot) {
  const frame = element('iframe', { src: location.href, title: '手机', width: '375', height: '667' });
  const list = element('ol', { 'aria-label': '宿主收到的请求' });
  document.body.className = 'desk';
  document.body.append(
    element('div', { class: 'frame' }, frame),
    element(
      'aside',
      {},
      element('h1', {}, '预览'),
      chooser(
        '账号',
        'as',
        boot.account.name,
        Object.fromEntries(boot.accounts.map((each) => [each.name, each.label])),
      ),
      chooser('应用', 'app', boot.app, { parent: '家长端', teacher: '教师端' }),
      chooser('品牌', 'brand', String(boot.brand), { 1: '栖果智校', 2: '栖果宝贝' }),
      chooser('系统', 'os', boot.os, { android: 'Android', ios: 'iPhone' }),
      element('label', {}, '时间', timeInput(boot, frame)),
      chooser('手机时钟', 'ahead', String(boot.ahead), { 0: '准确', 480: '快8小时', '-480': '慢8小时' }),
      element('label', {}, '相机前的码', codeInput(frame)),
      boot.os === 'android'
        ? element(
            'button',
            { click: () => frame.contentWindow?.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' })) },
            '返回键',
          )
        : undefined,
      element('h2', {}, '宿主收到的请求'),
      list,
    ),
  );

  let shownCount = 0;
  setInterval(() => {
    const calls = frame.contentWindow?.host?.calls ?? [];
    if (calls.length < shownCount) {
      shownCount = 0;
      list.replaceChildren();
    }
    for (const { method, args } of calls.slice(shownCount))
      if (!HIDDEN.includes(method))
        list.prepend(element('li', {}, element('b', {}, method), ` ${args.map(asText).join(', ')}`));
    shownCount = calls.length;
  }, 250);
}

const asText = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value));

/** Sets the time in this school. The phone's pages stay open, so that you can watch them pass midnight. */
function timeInput({ world }: Boot, frame: HTMLIFrameElement) {
  const now = new Date(Date.now() + world.timeShift);
  const local = new Date(now.getTime() - now.getTimezoneOffset() * 60_000).toISOString();
  const input = element('input', {
    type: 'datetime-local',
    value: local.slice(0, 16),
    change: () => {
      if (input.value) void frame.contentWindow?.host?.time(input.value);
    },
  });
  return input;
}

/** A field whose text is held in front of the phone's camera as a code. */
function codeInput(frame: HTMLIFrameElement) {
  const input = element('input', {
    placeholder: '13位数字为条形码，其他为二维码',
    change: () => void frame.contentWindow?.host?.hold(input.value),
  });
  return input;
}

/** A choice reloads the phone: build, account and brand are fixed when the app starts. */
function chooser(label: string, name: string, value: string, options: Record<string, string>) {
  const select = element(
    'select',
    {
      change: () => {
        const url = new URL(location.href);
        url.searchParams.set(name, select.value);
        // The new account decides which app is shown.
        if (name === 'as') url.searchParams.delete('app');
        location.href = url.href;
      },
    },
    ...Object.entries(options).map(([key, text]) => element('option', { value: key, selected: key === value }, text)),
  );
  return element('label', {}, label, select);
}
