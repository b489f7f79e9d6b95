/*
 * Runs in the browser on the page where a form is filled in. Files are uploaded as soon as they
 * are picked, and only their names and addresses are kept in attached; on submitting, answerTo
 * collects one answer per question from there or from the inputs. The count of running uploads
 * holds back a submission until they have finished.
 */
import { onAppMessage } from '../../../site/browser/app.ts';
import { send, sendOnSubmit } from '../../../site/browser/sentForm.ts';

type StoredFile = { name: string; url: string };

const form = document.querySelector('form') as HTMLFormElement;
const questions = [...form.querySelectorAll<HTMLElement>('.question')];
const problem = form.querySelector('output');

/** The files attached to each question that takes files. */
const attached = new Map<HTMLElement, StoredFile[]>();
/** How many uploads are running. One upload can have several files. */
let uploads = 0;

for (const question of questions) {
  const list = question.querySelector<HTMLUListElement>('.files');
  if (!list) continue;
  // Starts from the files that the page already lists in data-files. Only questions with such a
  // list get an entry in the map.
  attached.set(question, JSON.parse(list.dataset.files ?? '[]'));
  showFiles(question);
  const picker = question.querySelector<HTMLInputElement>('input[type=file]');
  picker?.addEventListener('change', async () => {
    const picked = [...(picker.files ?? [])];
    picker.value = ''; // the same file can be picked again
    uploads++;
    if (problem) problem.value = '正在上传……';
    const failures: string[] = [];
    for (const file of picked) {
      // Catching each failure lets the remaining files go on, and makes sure that the count goes
      // down again afterwards.
      await upload(question, file).catch(({ message }: Error) => failures.push(`${file.name}：${message}`));
    }
    if (problem) problem.value = failures.join('；');
    uploads--;
  });
}

async function upload(question: HTMLElement, file: File) {
  const { url } = await send<{ url: string }>('/file', 'post', { name: file.name, data: await dataAddress(file) });
  attached.get(question)?.push({ name: file.name, url });
  showFiles(question);
}

const dataAddress = (file: File) =>
  new Promise<string>((done, fail) => {
    const reader = new FileReader();
    reader.addEventListener('load', () => done(String(reader.result)));
    reader.addEventListener('error', () => fail(new Error('无法读取这个文件')));
    reader.readAsDataURL(file);
  });

function showFiles(question: HTMLElement) {
  const files = attached.get(question) ?? [];
  const rows = files.map((file) => {
    const row = document.createElement('li');
    const name = document.createElement('span');
    name.textContent = file.name;
    const remove = document.createElement('button');
    remove.type = 'button';
    remove.textContent = '删除';
    remove.addEventListener('click', () => {
      // Finds the file by identity, so of two files with the same name the right one goes.
      files.splice(files.indexOf(file), 1);
      showFiles(question);
    });
    if (question.dataset.widget === 'image') {
      const picture = document.createElement('img');
      picture.src = file.url;
      picture.alt = '';
      row.append(picture);
    }
    row.append(name, remove);
    return row;
  });
  question.querySelector('.files')?.replaceChildren(...rows);
  // Changing the list fires no input event by itself, so listeners on the form are told here.
  form.dispatchEvent(new Event('input'));
}

function answerTo(question: HTMLElement) {
  const boxes = [...question.querySelectorAll<HTMLInputElement>('input[type=checkbox], input[type=radio]')];
  const chosen = boxes.filter(({ checked }) => checked).map(({ value }) => value);
  // An unticked switch answers false, while a radio question without a choice gives undefined.
  if (question.dataset.widget === 'switch') return chosen.length > 0;
  if (question.dataset.widget === 'radio') return chosen[0];
  if (question.dataset.widget === 'checkboxes') return chosen;
  // The attached files come first, since otherwise the value of the file picker would be taken as
  // the answer.
  return attached.get(question) ?? question.querySelector<HTMLInputElement>('input, textarea')?.value;
}

// Without a path there is nowhere to send the form, so submitting is not set up.
if (form.dataset.path) {
  sendOnSubmit(form, () => {
    if (uploads > 0) throw new Error('文件正在上传，请稍候');
    return {
      answers: Object.fromEntries(questions.map((question) => [question.dataset.question, answerTo(question)])),
    };
  });
}
onAppMessage(() => {}); // tells the app that the page is ready; the app sends it nothing
