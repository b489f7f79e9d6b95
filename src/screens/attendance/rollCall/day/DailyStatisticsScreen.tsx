import { useLayoutEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { attendanceImages } from '#/assets/images/attendance';
import { useSearchText } from '#/components/controls/useSearchText';
import type { ScreenProps } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Button, Pressable, Text } from '#/kit';
import { FilterBar } from '#/screens/attendance/filter/FilterBar';
import { type ClassGrade, noClasses } from '#/screens/attendance/filter/selection';
import type { Role } from '#/screens/attendance/requests/types';
import { DayPicker } from '#/screens/attendance/rollCall/DayPicker';
import { useSlots } from '#/screens/attendance/rollCall/useSlots';
import type { ClassInfo } from '#/services/requests/school';
import { useDay } from '#/services/useToday';
import { px, themeColors } from '#/theme';
import { RuleAlert } from './RuleAlert';
import { SlotList } from './SlotList';

/** `classInfo` is the class to begin with. */
type Params = { type: Role; date: string; classInfo: Partial<ClassInfo> };

/** The slots of a day with their people. From here staff call the roll, and give children leave. */
export function DailyStatisticsScreen({ route, navigation }: ScreenProps<'AttendanceStack', Params>) {
  const { type: role = 1, date, classInfo = {} } = route.params ?? {};
  const [day, setDay] = useDay(date);
  const search = useSearchText();
  const [status, setStatus] = useState(0);
  const [classGrade, setClassGrade] = useState(() => initialClasses(classInfo));
  const slots = useSlots(role, { date: day, keyword: search.keyword || undefined, classGrade, status });

  const [showsRules, setShowsRules] = useState(false);
  useLayoutEffect(() => {
    navigation.setOptions({ headerTitle: () => <Title onPress={() => setShowsRules(true)} /> });
  }, [navigation]);

  const selectedValues = { classGradeVal: classGrade, dateVal: day };
  return (
    <Container backgroundColor={themeColors.gray50}>
      <FilterBar
        search={search}
        checkInStateSelection
        checkInState={status}
        classGradeSelection={role === 2}
        classGrade={classGrade}
        confirmHandel={(selection) => {
          setStatus(selection.checkInState);
          setClassGrade(selection.classGrade);
        }}
      />
      <View style={styles.day}>
        <DayPicker day={day} onChange={setDay} />
      </View>
      <SlotList key={day} slots={slots} role={role} day={day} />
      <BottomBar>
        {role === 2 && (
          <Button
            size="large"
            type="secondary"
            title="批量请假"
            onPress={() => navigation.navigate('BatchLeaveScreen', selectedValues)}
          />
        )}
        <Button
          size="large"
          title="批量点名/补签"
          onPress={() => navigation.navigate('BatchCheckInScreen', { roleType: role, ...selectedValues })}
        />
      </BottomBar>
      <RuleAlert visible={showsRules} type={role} isDayStat onPress={() => setShowsRules(false)} />
    </Container>
  );
}

const initialClasses = ({ gradeId, classId = '' }: Partial<ClassInfo>): ClassGrade =>
  gradeId ? { leftChecked: gradeId, rightChecked: { [classId]: true } } : noClasses;

const Title = ({ onPress }: { onPress: () => void }) => (
  <Pressable onPress={onPress} style={styles.title}>
    <Text variant="p0">日考勤统计</Text>
    <Image source={attendanceImages.questionMark} style={styles.question} />
  </Pressable>
);

const styles = StyleSheet.create({
  day: { flexDirection: 'row', paddingHorizontal: px(16), paddingBottom: px(8), backgroundColor: '#fff' },
  title: { flexDirection: 'row', alignItems: 'center', gap: px(6), height: px(44) },
  question: { width: px(16), height: px(16) },
});
