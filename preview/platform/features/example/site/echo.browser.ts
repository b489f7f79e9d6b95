import { tellApp } from '../../../site/browser/app.ts';

addEventListener('message', ({ data }) => {
  const output = document.querySelector('p');
  if (output) output.textContent = data;
  window.ReactNativeWebView.postMessage(data);
});
tellApp({ loaded: true });
