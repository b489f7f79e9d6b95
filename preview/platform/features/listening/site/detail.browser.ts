/*
 * Sends the names chosen for the speakers and reloads the page on success, or keeps reloading
 * while the page is marked as waiting.
 */
import { send } from '../../../site/browser/sentForm.ts';

const form = document.querySelector('form');
form?.addEventListener('submit', async (event) => {
  event.preventDefault();
  const names = [...new FormData(form)].map(([speakerLabel, name]) => ({ speakerLabel, name }));
  // Blocks a second submission during the request; only a failure lifts it, since success reloads
  // the page.
  form.inert = true;
  try {
    await send(form.dataset.path ?? '', 'put', { names });
    location.reload();
  } catch (error) {
    (form.querySelector('output') as HTMLOutputElement).value = (error as Error).message;
    form.inert = false;
  }
});

// The report is being written: the page reloads until it is there.
if (document.querySelector('[data-waits]')) setTimeout(() => location.reload(), 1000);
