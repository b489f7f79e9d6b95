import { useRecordForm } from '#/components/requests/useRecordForm';
import type { OfClass } from '#/screens/growthArchives/requests/archives';
import { getClassCommonPage, setClassCommonPage } from '#/screens/growthArchives/requests/classPages';
import type { ClassPage } from './classPages';

type Fields = {
  isOn: boolean;
  /** The hosted page's own: which picture, film or text stands where. */
  content: object;
};

/** One page of the graduation season, as its class has it. */
export function useClassPageForm(page: ClassPage, ofClass: OfClass) {
  const { type, title, name } = page;
  const form = useRecordForm({
    empty: { isOn: false, content: {} } as Fields,
    record: {
      question: getClassCommonPage,
      args: [ofClass],
      read: (stored) => ({ isOn: Boolean(stored[name]), content: stored[`${name}Profile`] }),
    },
    save: ({ isOn, content }) =>
      setClassCommonPage({
        ...ofClass,
        setStatus: isOn ? 1 : 0,
        setType: type,
        title,
        profile: content,
      }),
    success: '更新成功',
  });
  return { ...form, page };
}
