import '../../../site/browser/app.ts';

for (const button of document.querySelectorAll('button'))
  button.addEventListener('click', () => window.ReactNativeWebView.postMessage(button.value));
