import { useState } from 'react';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { Container } from '#/components/page/Container';
import { useAction } from '#/components/requests/useAction';
import { KeyboardScrollView, TextArea, toast } from '#/kit';
import { userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';
import { apiAddEntrust } from './requests';

/** A parent's new note. */
export function IncreaseEntrust() {
  const studentId = userStore((state) => state.studentId);
  const [content, setContent] = useState('');

  const adding = useAction(() => apiAddEntrust({ studentId, content }), { success: '添加成功', closes: true });
  const submit = () => {
    if (content) void adding.run();
    else toast.middle('嘱托内容不能为空～');
  };
  useHeaderButton('提交', submit, { disabled: adding.isBusy });
  useUnsavedChanges(content !== '', '嘱托尚未提交');

  return (
    <Container backgroundColor={themeColors.gray50}>
      <KeyboardScrollView contentContainerStyle={{ padding: px(16) }}>
        <TextArea
          value={content}
          onChangeText={setContent}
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
