import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, ListRow, Sheet, type SheetHandle, TextInput, toast } from '#/kit';
import { px } from '#/theme';

type Props = {
  name: string;
  /** Returns whether the name was saved. Until then the sheet stays open with the typed text. */
  onChange: (name: string) => Promise<boolean>;
};

/** Somebody's name, and the sheet in which it is changed. */
export function NameRow({ name, onChange }: Props) {
  const sheet = useRef<SheetHandle>(null);
  const [typed, setTyped] = useState<string>();
  const [isBusy, setIsBusy] = useState(false);
  const text = typed ?? name;

  const confirm = async () => {
    if (!text) return toast.middle('姓名不能为空!');
    setIsBusy(true);
    const isSaved = await onChange(text).finally(() => setIsBusy(false));
    if (!isSaved) return;
    sheet.current?.close();
    setTyped(undefined);
  };
  return (
    <>
      <ListRow title="姓名" value={name} onPress={() => sheet.current?.show()} />
      <Sheet ref={sheet} resetsOnOpen>
        <View style={styles.line}>
          <TextInput
            aria-label="姓名"
            value={text}
            onChangeText={setTyped}
            maxLength={20}
            autoFocus
            boxed
            style={styles.field}
          />
          <Button title="确认" loading={isBusy} onPress={confirm} />
        </View>
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: px(12), padding: px(16) },
  field: { flex: 1 },
});
