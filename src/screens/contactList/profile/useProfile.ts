import { pickMedia } from '#/components/media/upload/pickMedia';
import { sendPicture } from '#/components/media/upload/sendPicture';
import { uploadToast } from '#/components/media/upload/uploadToast';
import { useRecordFields } from '#/components/requests/useRecordFields';
import type { Question } from '#/services/question';

type Profile = { avatar: string };

/** Somebody's record, with their picture; each field is saved as soon as it is confirmed. */
export function useProfile<Args extends unknown[], Person extends Profile>(
  question: Question<Args, Person>,
  args: NoInfer<Args>,
  options: Parameters<typeof useRecordFields<Args, Person>>[2],
) {
  const { record, change } = useRecordFields(question, args, { ...options, blocksPage: true });
  return {
    record,
    change,
    /** Returns whether another picture was picked and saved. */
    changePicture: async () => {
      const [picked] = (await pickMedia({ mediaType: 'image', maxSelectedAssets: 1 })) ?? [];
      const path = picked?.path || picked?.realPath;
      return path ? change(storePicture(path) as Promise<Partial<Person> | undefined>) : false;
    },
  };
}

async function storePicture(path: string): Promise<Profile | undefined> {
  const sending = sendPicture('contactList', path);
  uploadToast.hide(); // the page shows by itself that it is busy
  const sent = await sending;
  return sent && { avatar: sent.url };
}
