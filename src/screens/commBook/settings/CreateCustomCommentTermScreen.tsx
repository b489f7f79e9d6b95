import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { KeyboardScrollView, TextArea } from '#/kit';
import { createAssessmentsItem } from '#/screens/commBook/requests/items';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';

/** `grade_type` is the template, `type` the domain. */
type Params = { grade_type: number; behaveType: number; type: Id; type_name: string };

/** A new item of the school's own. */
export function CreateCustomCommentTermScreen({ route }: ScreenProps<'CommBookStack', Params>) {
  const { grade_type: gradeRealType = 0, behaveType = 1, type = 0, type_name } = route.params ?? {};
  const { text, submit, isBusy } = useRecordForm({
    empty: { name: '' },
    check: ({ name }) => (name.trim() ? undefined : '请输入内容'),
    save: ({ name }) => createAssessmentsItem({ name, type, gradeRealType, behaveType }),
    unsaved: '点评项尚未保存',
    closes: true,
  });
  useTitle(type_name);
  useHeaderButton('确定', submit, { disabled: isBusy });
  const { value, onChangeText } = text('name');

  return (
    <Container backgroundColor={themeColors.gray50}>
      <KeyboardScrollView contentContainerStyle={{ padding: px(16) }}>
        <TextArea
          value={value}
          onChangeText={onChangeText}
          placeholder="请输入点评选项内容"
          maxLength={25}
          counter
          boxed
          style={{ backgroundColor: '#fff' }}
        />
      </KeyboardScrollView>
    </Container>
  );
}
