/**
 * Runs in the article's web page. Posts what the reader does to the screen, as `{type, data}`. Receives how much room to leave
 * for the ad at the end, as `{"bottomInset": 120}`, and the stored state of a like or favourite that could not be changed, as
 * `{"mark": "like", "isOn": false}`.
 */
export const articleScript = `
const post = (type, data) => ReactNativeWebView.postMessage(JSON.stringify({ type, data }));

const actions = {
  mark: (control) => {
    const isOn = control.getAttribute('aria-checked') !== 'true';
    control.setAttribute('aria-checked', isOn);
    post(control.dataset.mark, isOn);
  },
  send: (control) => post(control.dataset.send, control.dataset.id),
  unfold: (control) => {
    for (const form of control.closest('section').querySelectorAll('[data-form]')) form.hidden = !form.hidden;
  },
  tab: (control) => {
    showTab(control);
    document.getElementById(control.dataset.tab).scrollIntoView({ behavior: 'smooth' });
  },
};
addEventListener('click', ({ target }) => {
  const control = target.closest('button');
  // The article comes from outside: its buttons must not work like those of the page.
  if (control && !control.closest('#content')) actions[control.dataset.action]?.(control);
});

const tabs = document.getElementById('tabs');
const showTab = (current) => {
  for (const tab of tabs.children) tab.setAttribute('aria-selected', tab === current);
};
let isBelow = false;
addEventListener('scroll', () => {
  if (tabs && isBelow && scrollY < 90) showTab(tabs.firstElementChild);
  isBelow = scrollY >= 90;
});

const space = document.getElementById('discover-detail-ad-space');
const measure = () => {
  const { scrollHeight } = document.documentElement;
  const bottomInset = space.offsetHeight;
  post('detailAdMetrics', { contentHeight: scrollHeight, viewportHeight: innerHeight, offsetY: scrollY, bottomInset });
};
const onMessage = ({ data }) => {
  if (typeof data !== 'string') return;
  const { mark, isOn, bottomInset } = JSON.parse(data);
  if (mark) return document.querySelector('#head [data-mark=' + mark + ']').setAttribute('aria-checked', isOn);
  space.style.height = bottomInset + 'px';
  measure();
};
// Messages arrive at the document on Android, at the window on iOS.
for (const target of [window, document]) target.addEventListener('message', onMessage);
if (document.readyState === 'complete') measure();
else addEventListener('load', measure);
`;
