import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DropDown, type useDropDown } from '#/components/controls/DropDown';
import { Button, Chip, Chips, FormItem, ScrollView, TextItem } from '#/kit';
import { px } from '#/theme';
import { ClassRow } from './ClassRow';
import { DaysRow } from './DaysRow';
import { type ListeningFilters, modes, noFilters, statuses } from './filters';

type Props = { dropDown: ReturnType<typeof useDropDown>; onApply: (filters: ListeningFilters) => void };

/** The filters of the list. They keep their values while this is closed, even if they weren't applied. */
export function FilterModal({ dropDown, onApply }: Props) {
  const [filters, setFilters] = useState(noFilters);
  const change = (fields: Partial<ListeningFilters>) => setFilters((before) => ({ ...before, ...fields }));
  const apply = (chosen: ListeningFilters) => {
    setFilters(chosen);
    onApply(chosen);
    dropDown.close();
  };

  return (
    <DropDown dropDown={dropDown} style={styles.panel} backdropColor="rgba(0,0,0,.5)">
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

const styles = StyleSheet.create({
  panel: { maxHeight: '100%' },
  fields: { flexGrow: 0, flexShrink: 1 },
  foot: { flexDirection: 'row', gap: px(12), padding: px(16) },
  button: { flex: 1 },
});
