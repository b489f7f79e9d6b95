import { tellApp } from '../../../site/browser/app.ts';

addEventListener('message', ({ data }) => {
  const heard = document.querySelector('p');
  if (heard) heard.textContent = data;
  window.ReactNativeWebView.postMessage(data);
});
tellApp({ loaded: true });
