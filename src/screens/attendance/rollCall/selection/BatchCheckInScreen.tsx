import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { createTicks, dropTicks } from '#/components/choosing/ticks';
import { useSearchText } from '#/components/controls/useSearchText';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Chip, ScrollView, Segments, Text } from '#/kit';
import { FilterBar } from '#/screens/attendance/filter/FilterBar';
import { type ClassGrade, noClasses } from '#/screens/attendance/filter/selection';
import type { CheckInSlot, Role } from '#/screens/attendance/requests/types';
import { DayPicker } from '#/screens/attendance/rollCall/DayPicker';
import { canBeCalled, isSameSlot, type Kind, kindOf, slotFor } from '#/screens/attendance/rollCall/slots';
import { useSlots } from '#/screens/attendance/rollCall/useSlots';
import { wordsOf } from '#/screens/attendance/rollCall/words';
import { useDay } from '#/services/useToday';
import { px, readableColor, themeColors } from '#/theme';
import { SelectionBar } from './SelectionBar';
import { SelectPersonList } from './SelectPersonList';

type Params = { roleType: Role; dateVal: string; classGradeVal: ClassGrade };

/** Where staff tick people without a punch for a slot, to call the roll for all of them at once. */
export function BatchCheckInScreen({ route, navigation }: ScreenProps<'AttendanceStack', Params>) {
  const { roleType: role = 2, dateVal, classGradeVal = noClasses } = route.params ?? {};
  useTitle(role === 2 ? '宝贝点名' : '老师点名');

  const [day, setDay] = useDay(dateVal);
  const search = useSearchText();
  const [classGrade, setClassGrade] = useState(classGradeVal);
  const slots = useSlots(role, { date: day, keyword: search.keyword, classGrade });

  const [kind, setKind] = useState<Kind>(1);
  /** The slot that was shown last. It is kept because a search can hide it for a while. */
  const [lastSlot, setLastSlot] = useState<CheckInSlot>();
  const slotsOfKind = slots.data?.filter((each) => kindOf(each) === kind) ?? [];
  const slot = slotFor(slotsOfKind, lastSlot);
  const people = useMemo(() => slot?.userList?.filter(canBeCalled) ?? [], [slot]);

  // The ticks for one day or slot must not be used for another one.
  const [ticks, setTicks] = useState(createTicks);
  const [tickedDay, setTickedDay] = useState(day);
  if (day !== tickedDay) {
    setTickedDay(day);
    setTicks(createTicks());
  }
  // Another class can have other slots: the ticks were for the old one.
  if (slot && slot !== lastSlot) {
    setLastSlot(slot);
    if (lastSlot && !isSameSlot(slot, lastSlot)) setTicks(createTicks());
  }
  // Unticks people who have got a punch in the meantime.
  useEffect(() => {
    const done = slot?.userList?.filter((person) => !canBeCalled(person)) ?? [];
    dropTicks(
      ticks,
      done.map(({ userId }) => String(userId)),
    );
  }, [slot, ticks]);

  const choose = (next: Kind, chosen?: CheckInSlot) => {
    setTicks(createTicks());
    setKind(next);
    setLastSlot(chosen);
  };
  const callAll = (checkUserIds: string[], { signTime, startTime, endTime, timeSlotNum }: CheckInSlot) =>
    navigation.navigate('SubmitRollCallScreen', {
      checkInType: kind,
      curDate: day,
      curTime: signTime,
      curPeriodScope: [startTime, endTime],
      requestParams: { checkUserIds, checkUserRole: role, timeSlotNum },
      callback: () => setTicks(createTicks()),
    });

  const { shift, sign } = wordsOf[kind];
  const slotColor = kind === 2 ? wordsOf[2].color : undefined; // coming has the theme's colour
  return (
    <Container>
      <FilterBar
        search={search}
        title="班级筛选"
        classGradeSelection
        classGrade={classGrade}
        confirmHandel={role === 2 ? (selection) => setClassGrade(selection.classGrade) : undefined}
      />
      <View style={styles.line}>
        <DayPicker day={day} onChange={setDay} />
        <Segments
          options={kinds}
          value={kind}
          onChange={(next) => next !== kind && choose(next)}
          style={{ width: px(108) }}
        />
      </View>
      <View style={styles.line}>
        <Text variant="p2" style={{ color: slotColor ? readableColor(slotColor) : themeColors.accentText }}>
          {shift}时间:
        </Text>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
          {slotsOfKind.map((each) => (
            <Chip
              key={`${each.signTime} ${each.timeSlotNum}`}
              text={each.signTime}
              isChosen={each === slot}
              isFilled
              fill={slotColor}
              onPress={() => each !== slot && choose(kind, each)}
            />
          ))}
        </ScrollView>
      </View>
      <Text variant="p3" color="gray400" style={styles.count}>
        未{sign}:{slots.data ? `${people.length}人` : '-'}
      </Text>
      <SelectPersonList request={slots} people={people} ticks={ticks} />
      <SelectionBar people={people} ticks={ticks} onNext={slot && ((userIds) => callAll(userIds, slot))} />
    </Container>
  );
}

const kinds = [
  { label: '签到', value: 1 },
  { label: '签退', value: 2 },
] as const;

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: px(12),
    paddingBottom: px(10),
    paddingHorizontal: px(16),
  },
  chips: { gap: px(8), minHeight: px(34) },
  count: {
    paddingVertical: px(8),
    paddingHorizontal: px(16),
    backgroundColor: themeColors.gray50,
  },
});
