import { useAction } from '#/components/requests/useAction';
import { toast } from '#/kit';
import { returnBookNotify } from '#/screens/book/requests/borrowing';
import type { Id } from '#/services/serviceAddresses';
import { today } from '#/services/useToday';
import { userStorage } from '#/store/userStorage';
import { userStore } from '#/store/userStore';
import { dayOf } from '#/utils/dates';
import { platformTime } from '#/utils/platformTime';

/** Reminds the families of a class, at most once a day from this phone. */
export function useReminder(classId: Id, className: string) {
  const storage = userStorage(userStore());
  const name = `bookNotify-${classId}`;
  const sending = useAction(
    async () => {
      await returnBookNotify(classId);
      // If the phone can't store this, the user may send another reminder.
      await storage.setItem(name, new Date(platformTime()).toISOString()).catch(() => {});
    },
    {
      confirms: { title: '提示', content: `${className}：是否提醒借书超过7天未归还的宝贝?` },
      creates: true,
      success: '提醒完成',
    },
  );
  return {
    isBusy: sending.isBusy,
    async remind() {
      const last = await storage.getItem(name).catch(() => null);
      if (dayOf(last) === today()) toast.middle('今天你已经发过提醒了');
      else await sending.run();
    },
  };
}
