import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import type { Navigation } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { type FormSubmission, getFormList } from '#/screens/form/requests';
import { Analytics } from '#/services/analytics/Analytics';
import { userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';
import { SubmissionCard } from './SubmissionCard';

/** The user's own submissions. */
export function SubmitListScreen() {
  const submitUser = userStore((user) => user.userId);
  const list = usePaging(getFormList, ({ page, pageSize }) => [{ submitUser, page, perPage: pageSize }]);
  useEffect(() => Analytics.track('ledger_ListSubmitted_open'), []);
  return (
    <Container inTab backgroundColor={themeColors.primaryBackground}>
      <PagedList
        request={list}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderSubmission}
        contentContainerStyle={{ flexGrow: 1, padding: px(16) }}
      />
    </Container>
  );
}

const renderSubmission = ({ item }: { item: FormSubmission }) => <OwnSubmission submission={item} />;

function OwnSubmission({ submission }: { submission: FormSubmission }) {
  const { navigate } = useNavigation<Navigation<'FormStack'>>();
  const { id: submitId, instanceId } = submission;
  const open = () => navigate('SubmitDetailScreen', { instanceId, submitId });
  return <SubmissionCard submission={submission} onPress={open} />;
}
