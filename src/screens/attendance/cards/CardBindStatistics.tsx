import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { GroupRow } from '#/components/school/GroupRow';
import { PeopleHead } from '#/components/school/PeopleHead';
import { classRows } from '#/components/school/useGradeClasses';
import { ListSection, ScrollView } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';
import { type CardCount, getGradeClassList } from '#/services/requests/school';
import { px, themeColors } from '#/theme';

/** How many children have an attendance card, in the school and in each class. */
export function CardBindStatistics() {
  const navigation = useNavigation<Navigation<'AttendanceStack'>>();
  const school = useRequest(getGradeClassList, [false, { show_stu_card_stat: 1 }]);
  useEffect(() => Analytics.track('student_card_bind_statistics'), []);

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Loaded request={school}>
        {(root) => {
          const { bandCount, unbindCount } = root.studentCardStatInfo ?? noCards;
          return (
            <>
              <PeopleHead
                title="学生绑卡率"
                done={['已绑卡', bandCount]}
                missing={['未绑卡', unbindCount]}
                colors={['#B0F3BD', '#5CC871']}
                search="按学生姓名/考勤卡号搜索"
                onSearch={() => navigation.navigate('SearchStudentScreen', { type: 1 })}
              />
              <ListSection>
                {classRows(root).map(({ classId, className, cards }) => (
                  <GroupRow
                    key={classId}
                    name={className}
                    headCount={cards.unbindCount + cards.bandCount}
                    value={`${cards.unbindCount}人未绑卡`}
                    valueColor={themeColors.dangerColor}
                    onPress={() => navigation.navigate('ClassStudentCardScreen', { classId, className })}
                  />
                ))}
              </ListSection>
            </>
          );
        }}
      </Loaded>
    </ScrollView>
  );
}

const noCards: CardCount = { bandCount: 0, unbindCount: 0 };

const styles = StyleSheet.create({
  page: { backgroundColor: themeColors.gray50 },
  content: { flexGrow: 1, paddingBottom: px(12) },
});
