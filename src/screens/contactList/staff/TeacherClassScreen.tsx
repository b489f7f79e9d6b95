import { useState } from 'react';
import { View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Collapse, Empty, ListRow, ListSection, ScrollView } from '#/kit';
import type { StaffDetail } from '#/services/requests/school';
import { px, themeColors } from '#/theme';

type Params = Pick<StaffDetail, 'teachList'> & { teacherName: string };

/** The classes that a member of staff teaches, by grade. */
export function TeacherClassScreen({ route }: ScreenProps<'ContactStack', Params>) {
  const { teachList, teacherName } = route.params ?? {};
  useTitle(teacherName && `${teacherName}任教班级`);
  const [closed, setClosed] = useState<readonly string[]>([]);
  const toggle = (grade: string) =>
    setClosed(closed.includes(grade) ? closed.filter((one) => one !== grade) : [...closed, grade]);

  if (!teachList?.length) return <Empty />;
  const grades = [...new Set(teachList.map(({ gradeName }) => gradeName))];
  return (
    <Container backgroundColor={themeColors.gray50}>
      <ScrollView>
        {grades.map((grade) => (
          <ListSection key={grade}>
            <Collapse title={grade} isOpen={!closed.includes(grade)} onToggle={() => toggle(grade)}>
              <View style={{ paddingLeft: px(16) }}>
                {teachList
                  .filter(({ gradeName }) => gradeName === grade)
                  .map(({ classId, className }) => (
                    <ListRow key={classId} title={className} />
                  ))}
              </View>
            </Collapse>
          </ListSection>
        ))}
      </ScrollView>
    </Container>
  );
}
