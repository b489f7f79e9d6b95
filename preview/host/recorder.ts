import { showMessage } from './dialogs.ts';
import { element } from './dom.ts';
import { closeTop, openHostPage } from './rootViews.ts';

/** Maps the path of a recorder page to the platform's address of its records. The link's only parameter is a record's id. */
const recorders: Record<string, string> = {
  'app/smartMeeting/meetingRecorder': '/v1/affairs/meetings',
  'app/listening/listeningRecorder': '/v1/affairs/listening',
};

/** Opens the host's recorder if the link leads there, and returns whether it does. */
export function openRecorder(link: string) {
  const [path = '', query] = link.split('?');
  const [id] = [...new URLSearchParams(query).values()];
  const records = recorders[path];
  if (!records || !id) return false;

  const start = button('开始录音', async () => {
    if (await sendAction(`${records}/${id}:startRecording`)) start.replaceWith(end);
  });
  const end = button('结束录音', async () => {
    if (await sendAction(`${records}/${id}:endRecording`)) closeTop();
  });
  openHostPage('录音', element('p', { class: 'note' }, '这里由宿主应用录音。'), start);
  return true;
}

const button = (text: string, click: () => void) => element('button', { class: 'record', click }, text);

/** Sends a request as the user and returns whether it succeeded. If the platform refuses, a dialog says why. */
async function sendAction(path: string) {
  const { world, account } = window.boot;
  const address = `/preview/worlds/${encodeURIComponent(world.name)}/${account.name}${path}`;
  const answer = await fetch(address, { method: 'POST', body: '{}' });
  if (!answer.ok) void showMessage('录音', (await answer.json()).message);
  return answer.ok;
}
