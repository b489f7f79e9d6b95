/*
 * Tries out several kinds of picker and writes each answer to one line of text at the top.
 * `Questions` awaits pickers that are opened by a function call, while `FormPickers` renders its
 * pickers and opens them through refs. Both report through the same `onChoose`, which is the
 * page's state setter, so a new answer replaces the last one wherever it came from.
 */
import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { ColumnPicker, DateTimePicker } from '#/components/controls/picker';
import { HeaderMenu } from '#/components/navigation/HeaderMenu';
import { GradeClassPicker } from '#/components/school/GradeClassPicker';
import { TreeSelect, type TreeSelectHandle } from '#/components/school/TreeSelect';
import { Button, pickDate, pickOptions, type SheetHandle, Text } from '#/kit';
import { creatTimeData } from '#/utils/wheelDates';
import { Example, GalleryPage } from './GalleryPage';

/** Pickers with wheels, and pickers for the school's classes. */
export function PickersPage() {
  // Handed over as `onRef`, not `ref`. The tree is rendered beside `GalleryPage`, inside the outer
  // view, and not within its content.
  const tree = useRef<TreeSelectHandle>(null);
  // The menu reads this text too, and falls back to 全部 when it isn't one of `years`: 2025 stays
  // chosen, but an answer such as 2024-05 resets the menu.
  const [chosen, setChosen] = useState('无');
  return (
    <View style={{ flex: 1 }}>
      <GalleryPage>
        <Example name="选择的结果">
          <Text variant="h2">{`已选：${chosen}`}</Text>
        </Example>
        <Questions onChoose={setChosen} />
        <FormPickers onChoose={setChosen} />
        <Example name="下拉">
          <Button title="切换班级" type="secondary" onPress={() => tree.current?._onShowTreeSelect()} />
          <HeaderMenu entries={years} chosen={years.find((year) => year === chosen) ?? '全部'} onChoose={setChosen} />
        </Example>
      </GalleryPage>
      <TreeSelect onRef={tree} addAllClass onSelect={({ className }) => setChosen(className)} />
    </View>
  );
}

const years = ['全部', '2025', '2026'];

type Props = { onChoose: (text: string) => void };

/**
 * Turns a list of objects keyed by hour into options for two linked wheels. An entry { '07':
 * ['00', '30'] } becomes the option 07 with the children 00 and 30, so the second wheel depends on
 * the first.
 */
const times = creatTimeData().flatMap((entry) =>
  Object.entries(entry).map(([hour, minutes]) => ({
    label: hour,
    value: hour,
    children: minutes.map((minute) => ({ label: minute, value: minute })),
  })),
);

function Questions({ onChoose }: Props) {
  // Months count from 0 in this constructor, so this is 31 January 2024, and the maximum below is
  // 10 May 2024.
  const [date, setDate] = useState(new Date(2024, 0, 31));
  // An empty answer is reported as 没有选 and leaves `date` alone. A picked date is stored first, so
  // the next opening starts from it.
  const askDate = async () => {
    const picked = await pickDate({ title: '出生日期', value: date, maximum: new Date(2024, 4, 10) });
    if (!picked) return onChoose('没有选');
    setDate(picked);
    onChoose(dayjs(picked).format('YYYY-MM-DD'));
  };
  // Starts at 07:30 on each opening, since the answer isn't stored. The labels are joined with a
  // colon, 07 and 30 giving 07:30, and a null or undefined answer becomes 没有选.
  const askTime = async () => {
    const picked = await pickOptions({ title: '选择时段', options: times, value: ['07', '30'] });
    onChoose(picked?.map(({ label }) => label).join(':') ?? '没有选');
  };
  return (
    <Example name="一问一答">
      <Button title="日期" type="secondary" onPress={askDate} />
      <Button title="时段" type="secondary" onPress={askTime} />
    </Example>
  );
}

/**
 * Ids count from 1, so 妈妈 has id 2. The picker is told through `custField` to take its value from
 * `id`.
 */
const relations = ['爸爸', '妈妈', '爷爷', '奶奶'].map((title, index) => ({ title, id: index + 1 }));
/**
 * Builds one object per grade with the grade as its only key: { 小班: [小班1, 小班2] }, then 中班 with six
 * classes. `value` starts again at 1 in each grade, so it identifies a class only together with
 * the grade.
 */
const grades = Object.entries({ 小班: 2, 中班: 6 }).map(([grade, count]) => ({
  [grade]: Array.from({ length: count }, (_, index) => ({ title: `${grade}${index + 1}`, value: index + 1 })),
}));

/** Pickers that a screen renders itself and opens by their `ref`. */
function FormPickers({ onChoose }: Props) {
  // Each picker has its own ref, and each button shows exactly one of them.
  const start = useRef<SheetHandle>(null);
  // The month picker's answer is cut to its first seven characters, which turns 2024-05-20 into
  // 2024-05.
  const month = useRef<SheetHandle>(null);
  const relation = useRef<SheetHandle>(null);
  const group = useRef<SheetHandle>(null);
  // The answer joins grade and class names; `||` puts 无班级 in place of an empty class name as well
  // as a missing one.
  const gradeClass = useRef<SheetHandle>(null);
  return (
    <Example name="表单里的选择">
      <Button title="开始时间" type="secondary" onPress={() => start.current?.show()} />
      <Button title="月份" type="secondary" onPress={() => month.current?.show()} />
      <Button title="关系" type="secondary" onPress={() => relation.current?.show()} />
      <Button title="年级班级" type="secondary" onPress={() => group.current?.show()} />
      <Button title="全校班级" type="secondary" onPress={() => gradeClass.current?.show()} />
      <DateTimePicker
        ref={start}
        elementId="startTime"
        mode="datetime"
        title="开始时间"
        date={new Date(2024, 4, 1, 7, 30)}
        getDateCallBack={({ dateStr }) => onChoose(dateStr)}
      />
      <DateTimePicker
        ref={month}
        title="月份"
        streamline
        date={new Date(2024, 4, 20)}
        minimumDate={new Date(2022, 0, 1)}
        maximumDate={new Date(2024, 4, 31)}
        getDateCallBack={({ dateStr }) => onChoose(dateStr.slice(0, 7))}
      />
      <ColumnPicker
        ref={relation}
        title="关系"
        dataSource={relations}
        custField={{ value: 'id' }}
        value="2"
        onSubmit={({ title }) => onChoose(title)}
      />
      <ColumnPicker
        ref={group}
        elementId="groupPicker"
        columnNum={2}
        dataSource={grades}
        onSubmit={({ one, two }) => onChoose(`${two} ${one.title}`)}
      />
      <GradeClassPicker
        ref={gradeClass}
        id="selectClassDialog"
        title="选择一个班级"
        onConfirm={({ grade, class: { name } }) => onChoose(`${grade.name} ${name || '无班级'}`)}
      />
    </Example>
  );
}
