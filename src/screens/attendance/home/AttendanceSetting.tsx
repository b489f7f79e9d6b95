/*
 * Builds the attendance settings page, whose rows depend on whether the user is staff and whether
 * there is a face terminal. The terminal request decides about the face rows, while the card rows
 * don't need its answer. Each row leads to a screen in the face or attendance stack.
 */
import { StyleSheet } from 'react-native';
import { push } from '#/components/navigation/navigate';
import { Container } from '#/components/page/Container';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { useRequest } from '#/components/requests/useRequest';
import { WaitForRequests } from '#/components/requests/WaitForRequests';
import { useFaceTerminal } from '#/components/school/useFaceTerminal';
import { ListRow, ListSection, ScrollView } from '#/kit';
import { getFaceStatistics } from '#/screens/face/requests';
import { Analytics } from '#/services/analytics/Analytics';
import { hasPermission } from '#/services/host';
import { isStaff, userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';

/** Links to the pages for attendance cards and face photos, by which the school's terminals recognize people. */
export function AttendanceSetting() {
  const isOfStaff = userStore(isStaff);
  const terminal = useFaceTerminal();
  // `hasTerminal` has three cases: true shows the face rows, false hides them, and undefined means
  // there is no answer. Only undefined together with a failure shows the row for retrying, so a
  // school without a terminal isn't taken for a failed request.
  const { data: hasTerminal, hasFailed, reload } = terminal;
  const answers = useAnswerCache();

  // The row for students' faces needs a terminal, a staff user and the `parent_face` permission;
  // managing students' cards needs only a staff user.
  return (
    <Container inTab backgroundColor={themeColors.gray50}>
      <ScrollView contentContainerStyle={styles.page}>
        <WaitForRequests requests={[terminal]}>
          <ListSection>
            <ListRow title="绑定考勤卡" onPress={bindCard} />
            {hasTerminal && (isOfStaff ? <StaffFace /> : <ChildFace />)}
            {hasTerminal === undefined && hasFailed && (
              <ListRow title="我的人脸录入" placeholder="加载失败，点击重试" onPress={() => answers.retry(reload)} />
            )}
            {hasTerminal && isOfStaff && hasPermission('parent_face') && (
              <ListRow title="学生人脸管理" onPress={() => push('FaceStack', { screen: 'ParentFaceListScreen' })} />
            )}
            {isOfStaff && <ListRow title="学生考勤卡管理" onPress={manageCards} />}
          </ListSection>
        </WaitForRequests>
      </ScrollView>
    </Container>
  );
}

function bindCard() {
  Analytics.track('signIn_bindcard_click');
  push('FaceStack', { screen: 'BindCardScreen' });
}

function manageCards() {
  Analytics.track('signIn_Cardmanage_click');
  push('AttendanceStack', { screen: 'StudentCardScreen' });
}

/**
 * Passes a null id along with the student's name from the user store.
 */
function ChildFace() {
  const name = userStore((user) => user.studentName);
  return (
    <ListRow
      title="我的人脸录入"
      onPress={() => push('FaceStack', { screen: 'ParentFaceScreen', params: { id: null, name } })}
    />
  );
}

/** Opens the user's face photo, or the page that takes one if there is none yet. */
function StaffFace() {
  // This request is the reason for a separate component: it is sent only once the row is shown,
  // that is for staff with a terminal.
  const { data } = useRequest(getFaceStatistics, []);
  // Without data the row leads to `FaceCaseScreen`.
  const screen = data?.isSelfEnrolled ? 'TeacherFaceScreen' : 'FaceCaseScreen';
  return <ListRow title="我的人脸录入" onPress={() => push('FaceStack', { screen })} />;
}

/**
 * `flexGrow` lets the content fill the height of the scroll view when there are few rows.
 */
const styles = StyleSheet.create({ page: { flexGrow: 1, paddingVertical: px(12) } });
