import { useState } from 'react';
import { View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { useReturnResult } from '#/components/navigation/useReturnResult';
import { useTitle } from '#/components/navigation/useTitle';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { Container } from '#/components/page/Container';
import { Button, TextInput, toast } from '#/kit';
import { unitWidth } from '#/theme';

type Params = {
  title: string;
  /** The text to start with. */
  value: string;
  callback: (text: string) => void;
};

/** Edits one text and passes it to `callback`. */
export function TextEditScreen({ route }: ScreenProps<'CommonStack', Params>) {
  const { title, value = '', callback } = route.params ?? {};
  const [text, setText] = useState(value);
  const returnResult = useReturnResult(callback);
  useTitle(title);
  useUnsavedChanges(text !== value, '修改尚未保存');

  const confirm = () => {
    const trimmed = text.trim();
    if (trimmed) void returnResult.run(trimmed);
    else toast.middle('请输入内容');
  };
  return (
    <Container>
      <View style={{ gap: 40 * unitWidth, padding: 30 * unitWidth }}>
        <TextInput value={text} onChangeText={setText} placeholder="请输入" autoFocus boxed />
        <Button title="确定" width="100%" borderRadius={44 * unitWidth} onPress={confirm} />
      </View>
    </Container>
  );
}
