import '../../../site/browser/app.ts';

let loads = 0;
addEventListener('message', ({ data }) => {
  const output = document.querySelector('output');
  if (data === 'initData' && output) output.textContent = `已加载${++loads}次`;
});

const say = (word: string) => window.ReactNativeWebView.postMessage(word);
for (const button of document.querySelectorAll('button')) button.addEventListener('click', () => say(button.value));
say('cookieSetOver');
