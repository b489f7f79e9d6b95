import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { Navigation, ScreenProps } from '#/components/navigation/routes';
import { useInFront } from '#/components/navigation/useInFront';
import { Container } from '#/components/page/Container';
import { Loading } from '#/components/page/Loading';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { useFaceTerminal } from '#/components/school/useFaceTerminal';
import { ScrollView } from '#/kit';
import { hasPermission } from '#/services/host';
import { px, themeColors } from '#/theme';
import { EnrolmentCard } from './EnrolmentCard';
import { type EnrolCounts, getFaceStatistics } from './requests';

/** How many people have a face photo. A school without a terminal goes straight to the classes' lists. */
export function FaceIndexScreen({ navigation }: ScreenProps<'FaceStack'>) {
  const terminal = useFaceTerminal();
  const hasNoTerminal = terminal.data === false && !terminal.isLoading;
  const isInFront = useInFront();
  useEffect(() => {
    if (hasNoTerminal && isInFront) navigation.replace('ParentFaceListScreen');
  }, [hasNoTerminal, isInFront, navigation]);

  return (
    <Container backgroundColor={themeColors.background}>
      <Loaded request={terminal}>
        {(hasTerminal) => (hasTerminal ? <Enrolment navigation={navigation} /> : <Loading />)}
      </Loaded>
    </Container>
  );
}

function Enrolment({ navigation }: { navigation: Navigation<'FaceStack'> }) {
  const statistics = useRequest(getFaceStatistics, []);

  return (
    <Loaded request={statistics}>
      {({ staffStats: staff, studentStats: students, isSelfEnrolled }) => (
        <ScrollView contentContainerStyle={styles.page}>
          {hasPermission('staff_face') && (
            <EnrolmentCard
              title="职工人脸录入"
              colors={['#6C8DFF', '#4468E8']}
              figures={figuresOf(staff, '职工总数', ' %')}
              onPress={() => navigation.navigate('TeacherFaceListScreen')}
            />
          )}
          {hasPermission('parent_face') && (
            <EnrolmentCard
              title="家长人脸录入"
              colors={['#1FB99D', '#0B8F78']}
              figures={figuresOf(students, '学生数', '%')}
              onPress={() => navigation.navigate('ParentFaceListScreen')}
            />
          )}
          <EnrolmentCard
            title="我的人脸录入"
            colors={['#F08A4B', '#D9622B']}
            text={isSelfEnrolled ? '已录入' : '未录入'}
            onPress={() => navigation.navigate(isSelfEnrolled ? 'TeacherFaceScreen' : 'FaceCaseScreen')}
          />
        </ScrollView>
      )}
    </Loaded>
  );
}

const figuresOf = ({ unenrolledCount, totalCount, percent }: EnrolCounts, total: string, percentUnit: string) => [
  { value: unenrolledCount, unit: '人', label: '未录入' },
  { value: totalCount, unit: '人', label: total },
  { value: percent, unit: percentUnit, label: '完成度' },
];

const styles = StyleSheet.create({ page: { gap: px(12), padding: px(16) } });
