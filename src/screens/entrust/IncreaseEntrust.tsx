import { useState } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { Container } from '#/components/page/Container';
import { useAction } from '#/components/requests/useAction';
import { confirm, KeyboardScrollView, px, TextArea, toast } from '#/kit';
import { onBackPressed } from '#/services/host';
import { userStore } from '#/store/userStore';
import { themeColors } from '#/theme';
import { apiAddEntrust } from './requests';

/** A parent's new note. */
export function IncreaseEntrust({ navigation }: ScreenProps<'EntrustStack'>) {
  const studentId = userStore((state) => state.studentId);
  const [content, setContent] = useState('');

  const adding = useAction(() => apiAddEntrust({ studentId, content }), {
    success: '添加成功',
    close: () => onBackPressed(navigation),
  });
  const submit = () => {
    if (content) void adding.run();
    else toast.middle('嘱托内容不能为空～');
  };
  useHeaderButton('提交', submit, { disabled: adding.isBusy });
  useUnsavedChanges(content !== '', () =>
    confirm({ title: '提示', content: '嘱托尚未提交，确定离开吗？', confirmText: '离开', cancelText: '继续填写' }),
  );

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
