import '../../../site/browser/app.ts';

let loads = 0;
addEventListener('message', ({ data }) => {
  const output = document.querySelector('output');
  if (data === 'initData' && output) output.textContent = `已加载${++loads}次`;
});

const sendToApp = (message: string) => window.ReactNativeWebView.postMessage(message);
for (const button of document.querySelectorAll('button'))
  button.addEventListener('click', () => sendToApp(button.value));
sendToApp('cookieSetOver');
