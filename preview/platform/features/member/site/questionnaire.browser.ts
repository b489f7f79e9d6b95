import { tellApp } from '../../../site/browser/app.ts';

document.querySelector('form')?.addEventListener('submit', (event) => {
  event.preventDefault();
  tellApp({ type: 'cancelSurvey' });
  document.body.innerHTML = '<main><h1>感谢您的反馈</h1><button>返回</button></main>';
  document.querySelector('button')?.addEventListener('click', () => tellApp({ type: 'goBackApp' }));
});
document.querySelector('button[type=button]')?.addEventListener('click', () => tellApp({ type: 'goBackApp' }));
