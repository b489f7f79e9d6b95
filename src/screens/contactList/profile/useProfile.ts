import { pickMedia } from '#/components/media/upload/pickMedia';
import { sendPicture } from '#/components/media/upload/sendPicture';
import { uploadNotice } from '#/components/media/upload/uploadNotice';
import { type Course, useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import type { Question } from '#/services/question';

type Options<Profile> = Pick<Course<unknown>, 'success' | 'next'> & {
  /** Sends the whole record, with the one field that has changed. */
  save: (profile: Profile) => Promise<unknown>;
};

/**
 * Somebody's record whose fields are saved one by one, each as soon as it is confirmed. The next one can be changed when
 * the answer has come, so that no save brings back what the one before has replaced.
 */
export function useProfile<Args extends unknown[], Profile extends { avatar: string }>(
  question: Question<Args, Profile>,
  args: NoInfer<Args>,
  { save, ...course }: Options<NoInfer<Profile>>,
) {
  const record = useRequest(question, args, { isEdited: true });

  const send = async (edit: Partial<Profile> | Promise<Partial<Profile> | undefined>) => {
    const fields = await edit;
    if (!record.data || !fields) return false;
    await save({ ...record.data, ...fields });
    record.correct((before) => ({ ...before, ...fields }));
    void record.reload();
  };
  const saving = useAction(send, { ...course, holds: true });

  return {
    record,
    /** Answers whether it was saved. */
    change: (fields: Partial<Profile>) => saving.run(fields),
    /** The same for another picture, which the user picks. */
    changePicture: async () => {
      const [picked] = (await pickMedia({ mediaType: 'image', maxSelectedAssets: 1 })) ?? [];
      const path = picked?.path || picked?.realPath;
      return path ? saving.run(storePicture(path) as Promise<Partial<Profile> | undefined>) : false;
    },
  };
}

async function storePicture(path: string) {
  const sending = sendPicture('contactList', path);
  uploadNotice.hide(); // the page itself says that it is at work
  const sent = await sending;
  return sent && { avatar: sent.url };
}
