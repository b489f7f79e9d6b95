import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { KeyboardScrollView, TextArea } from '#/kit';
import { userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';
import { apiAddEntrust } from './requests';

/** A parent's new note. */
export function IncreaseEntrust() {
  const studentId = userStore((state) => state.studentId);
  const { form, change, submit, isBusy } = useRecordForm({
    empty: { content: '' },
    check: ({ content }) => (content ? undefined : '嘱托内容不能为空～'),
    save: ({ content }) => apiAddEntrust({ studentId, content }),
    unsaved: '嘱托尚未提交',
    success: '添加成功',
    closes: true,
  });
  useHeaderButton('提交', submit, { disabled: isBusy });

  return (
    <Container backgroundColor={themeColors.gray50}>
      <KeyboardScrollView contentContainerStyle={{ padding: px(16) }}>
        <TextArea
          value={form.content}
          onChangeText={(content) => change({ content })}
          placeholder="请输入需要嘱托的内容～"
          rows={10}
          maxLength={100}
          counter
          boxed
          style={{ backgroundColor: '#fff' }}
        />
      </KeyboardScrollView>
    </Container>
  );
}
