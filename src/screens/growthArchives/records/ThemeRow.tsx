import { useNavigation } from '@react-navigation/native';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { actionSheet, FormItem, toast } from '#/kit';
import { subjectList } from '#/screens/growthArchives/requests/themes';
import type { SelectedArchive } from '#/screens/growthArchives/useSelectedArchive';
import type { Id } from '#/services/serviceAddresses';

type Props = { archive: SelectedArchive; themeId: Id; problem?: string; onChange: (themeId: Id) => void };

/** The field for a record's theme: one of the class's themes. */
export function ThemeRow({ archive: { semesterId, deptId }, themeId, problem, onChange }: Props) {
  const themes = useRequest(subjectList, [{ semesterId, deptId }]);

  const { isFocused } = useNavigation();

  // The themes may still be loading, or may have failed to load: the picker opens once they are there.
  const choosing = useAction(async () => themes.data ?? (await themes.reload()) ?? false, {
    next(all) {
      if (!isFocused()) return;
      if (all.length === 0) return toast.middle('请先在档案设置里添加主题');
      const entries = all.map(({ id, name }) => ({ text: name, onPress: () => onChange(id) }));
      actionSheet({ title: '选择主题', entries });
    },
  });
  return (
    <FormItem
      title="选择主题"
      value={themes.data?.find(({ id }) => String(id) === String(themeId))?.name}
      placeholder={themes.isLoading ? '加载中' : '请选择'}
      problem={problem}
      onPress={() => void choosing.run()}
    />
  );
}
