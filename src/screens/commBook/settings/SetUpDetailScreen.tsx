/*
 * Shows the settings of one grade, taken from the list of all grades, since the route carries only
 * an id and a name. `SetUpDetailScreen` finds the grade and `GradeSettings` shows it, or a
 * placeholder appears if the loaded list lacks it. From there the user opens the items for one
 * kind of review, or picks a frequency, which is saved as soon as the choice is confirmed.
 */
import { useNavigation } from '@react-navigation/native';
import type { Navigation, ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { Empty, ListRow, ListSection, pickOptions, ScrollView } from '#/kit';
import { AT_HOME, IN_SCHOOL } from '#/screens/commBook/kinds';
import {
  type GradeReviewSetting,
  getGradeSettingList,
  updateGradeSettingFrequency,
} from '#/screens/commBook/requests/items';
import type { Id } from '#/services/serviceAddresses';
import { themeColors } from '#/theme';
import { frequencies, frequencyMap } from './frequency';

/** What one grade is rated on, and how often. */
export function SetUpDetailScreen({ route }: ScreenProps<'CommBookStack', { grade_id: Id; grade_name: string }>) {
  const { grade_id = 0 } = route.params ?? {};
  const grades = useRequest(getGradeSettingList, []);
  // Ids are compared as text, so 12 and '12' are the same grade.
  const grade = grades.data?.find((one) => String(one.grade_id) === String(grade_id));
  // The name from the route fills the title until the list has loaded; then the loaded name takes
  // over.
  const name = grade?.grade_name ?? route.params?.grade_name;
  useTitle(name && `${name}家园联系册设置`);
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={grades}>{() => (grade ? <GradeSettings grade={grade} /> : <Empty />)}</Loaded>
    </Container>
  );
}

function GradeSettings({ grade }: { grade: GradeReviewSetting }) {
  const { grade_id, school_behave, home_behave, frequency } = grade;
  const navigation = useNavigation<Navigation<'CommBookStack'>>();
  // Returns a handler, so that both rows share the navigation and differ only in `behaveType`.
  const openItems = (behaveType: number) => () =>
    navigation.navigate('SetupInSchoolOrHomeScreen', { grade_id, behaveType });
  const saving = useAction((value: string) => updateGradeSettingFrequency({ gradeId: grade_id, frequency: value }), {
    success: '更新成功',
  });
  const chooseFrequency = () =>
    pickOptions({
      title: '点评频率设置',
      options: frequencies,
      value: [frequency],
      // The test is on the chosen option, not on its value, so '0' is saved like the others.
      // Without a chosen option nothing is sent.
      onConfirm: ([chosen]) => chosen && saving.run(chosen.value),
    });
  return (
    <ScrollView>
      <ListSection title="点评项设置">
        <ListRow title="在园表现" value={`${school_behave}项`} onPress={openItems(IN_SCHOOL)} />
        <ListRow title="在家表现" value={`${home_behave}项`} onPress={openItems(AT_HOME)} />
      </ListSection>
      <ListSection title="点评频率设置">
        <ListRow title="点评频率设置" value={frequencyMap[frequency]} onPress={chooseFrequency} />
      </ListSection>
    </ScrollView>
  );
}
