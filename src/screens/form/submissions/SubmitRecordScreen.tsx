import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { Navigation, ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { ListRow } from '#/kit';
import { type FormSubmission, getFormList } from '#/screens/form/requests';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { parseTime } from '#/utils/dates';

/** The submissions of a form: by everybody, or only by `userId`. */
export function SubmitRecordScreen({ route }: ScreenProps<'FormStack', { instanceId: Id; userId: Id }>) {
  const { instanceId = '', userId: submitUser = '' } = route.params ?? {};
  const list = usePaging(getFormList, (page) => [{ ...page, instanceId, submitUser }]);
  return (
    <Container backgroundColor={themeColors.primaryBackground}>
      <PagedList
        request={list}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderSubmission}
        footerNoMoreDataComponent={<View />}
        contentContainerStyle={list.data.length > 0 ? styles.panel : styles.empty}
      />
    </Container>
  );
}

const renderSubmission = ({ item }: { item: FormSubmission }) => <SubmissionRow {...item} />;

function SubmissionRow({ id, instanceId, submitUserName, submitTime }: FormSubmission) {
  const { navigate } = useNavigation<Navigation<'FormStack'>>();
  return (
    <ListRow
      title={`${submitUserName ?? ''}于 ${parseTime(submitTime, '{y}-{m}-{d} {h}:{i}') ?? ''} 提交`}
      onPress={() => navigate('SubmitDetailScreen', { instanceId, submitId: id, isPreview: true })}
    />
  );
}

const styles = StyleSheet.create({
  panel: { flexGrow: 1, margin: px(12), borderRadius: px(12), overflow: 'hidden', backgroundColor: '#fff' },
  empty: { flexGrow: 1 },
});
