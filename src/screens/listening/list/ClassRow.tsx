import { useRef } from 'react';
import { GradeClassPicker } from '#/components/school/GradeClassPicker';
import { Icon, ListRow, Pressable, type SheetHandle } from '#/kit';
import { px, themeColors } from '#/theme';
import type { ListeningFilters } from './filters';

type Props = { filters: ListeningFilters; onChange: (fields: Partial<ListeningFilters>) => void };

/** The filter for the children's class. */
export function ClassRow({ filters: { curClass, curGrade }, onChange }: Props) {
  const picker = useRef<SheetHandle>(null);
  const clear = () => onChange({ curClass: undefined, curGrade: undefined });
  return (
    <>
      <ListRow
        title="班级"
        value={curClass && `${curGrade?.name}-${curClass.name}`}
        placeholder="请选择班级"
        right={
          curClass && (
            <Pressable aria-label="清除班级" hitSlop={14} onPress={clear}>
              <Icon name="x-circle-fill" size={px(18)} color={themeColors.gray200} />
            </Pressable>
          )
        }
        onPress={() => picker.current?.show()}
      />
      <GradeClassPicker
        ref={picker}
        id="selectClassDialog"
        title="选择班级"
        echoData={{ class: curClass, grade: curGrade }}
        onConfirm={({ class: chosen, grade }) =>
          chosen.id &&
          onChange({
            curClass: { id: chosen.id, name: chosen.name },
            curGrade: { id: grade.id, name: grade.name },
          })
        }
      />
    </>
  );
}
