import { useRecordForm } from '#/components/requests/useRecordForm';
import type { ClassKey } from '#/screens/growthArchives/requests/archives';
import { getClassCommonPage, setClassCommonPage } from '#/screens/growthArchives/requests/classPages';
import type { ClassPage } from './classPages';

type Fields = {
  isOn: boolean;
  /** The pictures, films and texts on the page, in the hosted page's own format. */
  content: object;
};

/** The form for one page of a class's graduation season. */
export function useClassPageForm(page: ClassPage, classKey: ClassKey) {
  const { type, title, name } = page;
  const form = useRecordForm({
    empty: { isOn: false, content: {} } as Fields,
    record: {
      question: getClassCommonPage,
      args: [classKey],
      read: (stored) => ({ isOn: Boolean(stored[name]), content: stored[`${name}Profile`] }),
    },
    save: ({ isOn, content }) =>
      setClassCommonPage({
        ...classKey,
        setStatus: isOn ? 1 : 0,
        setType: type,
        title,
        profile: content,
      }),
    unsaved: '毕业季页面尚未保存',
    success: '更新成功',
  });
  return { ...form, page };
}
