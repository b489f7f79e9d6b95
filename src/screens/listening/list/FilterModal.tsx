import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ChoiceChip } from '#/components/controls/ChoiceChip';
import { DropDown, type useDropDown } from '#/components/controls/DropDown';
import { GradeClassPicker } from '#/components/school/GradeClassPicker';
import {
  Button,
  Chip,
  Chips,
  FormItem,
  Icon,
  ListRow,
  Pressable,
  pickDate,
  type SheetHandle,
  Text,
  TextItem,
  useSay,
} from '#/kit';
import { px, themeColors } from '#/theme';
import { type ListeningFilters, modes, noFilters, statuses } from './filters';

type Props = { dropDown: ReturnType<typeof useDropDown>; onApply: (filters: ListeningFilters) => void };

/** The filters of the list. What was chosen stays there until the next time, also when it wasn't applied. */
export function FilterModal({ dropDown, onApply }: Props) {
  const [filters, setFilters] = useState(noFilters);
  const change = (fields: Partial<ListeningFilters>) => setFilters((before) => ({ ...before, ...fields }));
  const apply = (chosen: ListeningFilters) => {
    setFilters(chosen);
    onApply(chosen);
    dropDown.close();
  };

  return (
    <DropDown dropDown={dropDown} style={styles.panel}>
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.fields}>
        <TextItem
          title="学生姓名"
          placeholder="请输入学生姓名"
          value={filters.studentName}
          onChangeText={(studentName) => change({ studentName })}
        />
        <TextItem
          title="内容标签"
          placeholder="请输入标签名"
          value={filters.tagName}
          onChangeText={(tagName) => change({ tagName })}
        />
        <ClassRow filters={filters} onChange={change} />
        <ChoiceRow
          title="倾听模式"
          options={modes}
          value={filters.modeType}
          onChoose={(modeType) => change({ modeType })}
        />
        <ChoiceRow
          title="倾听状态"
          options={statuses}
          value={filters.statusType}
          onChoose={(statusType) => change({ statusType })}
        />
        <DaysRow filters={filters} onChange={change} />
      </ScrollView>
      <View style={styles.foot}>
        <Button type="secondary" size="large" title="重置" style={styles.button} onPress={() => apply(noFilters)} />
        <Button size="large" title="确认" style={styles.button} onPress={() => apply(filters)} />
      </View>
    </DropDown>
  );
}

type RowProps = { filters: ListeningFilters; onChange: (fields: Partial<ListeningFilters>) => void };

function ClassRow({ filters: { curClass, curGrade }, onChange }: RowProps) {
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

type ChoiceProps = {
  title: string;
  options: typeof modes;
  value: number;
  onChoose: (value: number) => void;
};

const ChoiceRow = ({ title, options, value, onChoose }: ChoiceProps) => (
  <FormItem title={title} isStacked>
    <Chips>
      {options.map((option) => (
        <Chip
          key={option.value}
          text={option.text}
          isFilled
          isChosen={option.value === value}
          onPress={() => onChoose(option.value)}
        />
      ))}
    </Chips>
  </FormItem>
);

function DaysRow({ filters: { startDate, endDate }, onChange }: RowProps) {
  const say = useSay();
  const choose = async (end: 'startDate' | 'endDate', title: string, refusal: string) => {
    const shown = { startDate, endDate }[end];
    const date = await pickDate({ title, value: shown ? dayjs(shown).toDate() : undefined });
    if (!date) return;
    const range = { startDate, endDate, [end]: dayjs(date).format('YYYY-MM-DD') };
    if (range.endDate && range.startDate > range.endDate) say(refusal);
    else onChange(range);
  };
  return (
    <FormItem title="日期范围" isStacked>
      <View style={styles.days}>
        <ChoiceChip
          text={startDate || '开始日期'}
          onPress={() => choose('startDate', '选择开始日期', '开始时间不能大于结束时间')}
        />
        <Text variant="p2">至</Text>
        <ChoiceChip
          text={endDate || '结束日期'}
          onPress={() => choose('endDate', '选择结束日期', '结束时间不能小于开始时间')}
        />
      </View>
    </FormItem>
  );
}

const styles = StyleSheet.create({
  panel: { maxHeight: '100%' },
  fields: { flexGrow: 0, flexShrink: 1 },
  days: { flexDirection: 'row', alignItems: 'center', gap: px(12) },
  foot: { flexDirection: 'row', gap: px(12), padding: px(16) },
  button: { flex: 1 },
});
