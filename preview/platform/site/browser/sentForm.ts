import { tellApp } from './app.ts';

const { src } = document.currentScript as HTMLScriptElement;

/** Sends a request to the site's own API, as the user for whom the app opened the page. Errors have a message for the user. */
export async function send<Answer>(path: string, method: string, body: object): Promise<Answer> {
  const authorization = new URLSearchParams(location.search).get('authorization') ?? '';
  const answer = await fetch(new URL(`../../api${path}`, src), {
    method,
    headers: { 'content-type': 'application/json', authorization },
    body: JSON.stringify(body),
  }).catch(() => {
    throw new Error('网络连接失败，请重试');
  });
  const record = await answer.json().catch(() => ({}));
  if (!answer.ok) throw new Error(record.message ?? '系统错误，请稍后再试');
  return record;
}

/**
 * Sends a page's form. The form itself says where to, and what the app is told afterwards:
 * `<form data-path="/v1/…" data-method="post" data-record='{…}' data-done='{"goBack":true}'>`.
 * After it has been sent, the button works again only when something has changed.
 */
export function sendOnSubmit(form: HTMLFormElement, recordOf: () => object) {
  const button = form.querySelector('.foot button') as HTMLButtonElement;
  const problem = form.querySelector('output') as HTMLOutputElement;
  const { path = '', method = '', record = '{}', done = '{}' } = form.dataset;

  // Otherwise the Enter key of a phone's keyboard would send a form that is only half filled in.
  form.addEventListener('keydown', (event) => {
    if (event.key === 'Enter' && event.target instanceof HTMLInputElement) event.preventDefault();
  });
  form.addEventListener('input', () => {
    button.disabled = false;
  });
  form.addEventListener('submit', async (event) => {
    event.preventDefault();
    form.inert = button.disabled = true;
    problem.value = '';
    try {
      await send(path, method, { ...JSON.parse(record), ...recordOf() });
      tellApp(JSON.parse(done));
    } catch (error) {
      problem.value = (error as Error).message;
      button.disabled = false;
    }
    form.inert = false;
  });
}
