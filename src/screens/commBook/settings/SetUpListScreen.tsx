/*
 * Lists the grades with a summary of their settings, and opens the settings of the one that is
 * pressed. The screen makes the request and leaves its states to `PagedList`; `renderGrade` turns
 * each row into a `GradeCard`, which holds three `Fact` columns.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { ListCard } from '#/components/page/ListCard';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { Text } from '#/kit';
import { type GradeReviewSetting, getGradeSettingList } from '#/screens/commBook/requests/items';
import { px, themeColors } from '#/theme';
import { frequencyMap } from './frequency';

/** What each grade is rated on, and how often. */
export function SetUpListScreen() {
  const grades = useRequest(getGradeSettingList, []);
  return (
    <Container backgroundColor={themeColors.gray50}>
      <PagedList
        request={grades}
        keyExtractor={({ grade_id }) => String(grade_id)}
        renderItem={renderGrade}
        contentContainerStyle={styles.list}
      />
    </Container>
  );
}

/**
 * Defined outside the screen, so the list gets the same function on every render. It returns an
 * element of `GradeCard` because the card calls a hook, which needs a component of its own.
 */
const renderGrade = ({ item }: { item: GradeReviewSetting }) => <GradeCard grade={item} />;

function GradeCard({ grade }: { grade: GradeReviewSetting }) {
  const { grade_id, grade_name, school_behave, home_behave, frequency } = grade;
  const navigation = useNavigation<Navigation<'CommBookStack'>>();
  // The name goes along with the id, so that the next screen has a title before its own request is
  // answered.
  return (
    <ListCard onPress={() => navigation.navigate('SetUpDetailScreen', { grade_id, grade_name })}>
      <Text variant="h2">{grade_name}</Text>
      <View style={styles.facts}>
        <Fact name="在园表现" value={`${school_behave}项`} />
        <Fact name="在家表现" value={`${home_behave}项`} />
        <Fact name="点评频率" value={frequencyMap[frequency] ?? ''} />
      </View>
    </ListCard>
  );
}

/**
 * `flex: 1` in its style gives the facts of a card equal widths, however long their values are.
 */
const Fact = ({ name, value }: { name: string; value: string }) => (
  <View style={styles.fact}>
    <Text variant="p4" color="gray300">
      {name}
    </Text>
    <Text variant="p2">{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  list: { flexGrow: 1, padding: px(12) },
  facts: { flexDirection: 'row', padding: px(10), borderRadius: px(8), backgroundColor: themeColors.gray50 },
  fact: { flex: 1, alignItems: 'center', gap: px(4) },
});
