import { type RefObject, useState } from 'react';
import { StyleSheet } from 'react-native';
import { CheckMark, Pressable, Sheet, type SheetHandle, SheetHeader, Text } from '#/kit';
import { px } from '#/theme';

type Props = {
  ref: RefObject<SheetHandle | null>;
  /** The day to which the menu is copied. */
  date: string;
  /** Whether the day has meals or pictures already. */
  isFilled: boolean;
  onCopyDay: () => void;
  onCopyWeek: () => void;
};

/** A sheet to copy the menu of the day before, or of the whole week before. */
export function CopySheet({ ref, date, isFilled, onCopyDay, onCopyWeek }: Props) {
  const options = [
    { title: `复制前一天食谱${isFilled ? '（将会覆盖当天内容）' : ''}`, copy: onCopyDay },
    { title: '复制前一周食谱（将会覆盖当前周内容）', copy: onCopyWeek },
  ];
  const [chosen, setChosen] = useState(0);
  const close = () => ref.current?.close();
  const confirm = () => {
    close();
    options[chosen]?.copy();
  };
  return (
    // The key closes the sheet when `date` changes at midnight: the user didn't choose to overwrite the new day.
    <Sheet key={date} ref={ref}>
      <SheetHeader onCancel={close} onConfirm={confirm} />
      {options.map(({ title }, index) => (
        <Pressable
          key={title}
          role="radio"
          aria-label={title}
          aria-checked={index === chosen}
          onPress={() => setChosen(index)}
          style={styles.option}
        >
          <Text variant="p1" style={styles.title}>
            {title}
          </Text>
          <CheckMark shape="flat" size={px(20)} isChecked={index === chosen} />
        </Pressable>
      ))}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  option: { flexDirection: 'row', alignItems: 'center', gap: px(12), minHeight: px(52), paddingHorizontal: px(16) },
  title: { flex: 1 },
});
