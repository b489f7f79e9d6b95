/*
 * Loads the child's record and then picks one of two views. The invitation hook is told when the
 * record has arrived, and its `relations` decide: undefined shows a spinner, a filled list shows
 * the prompt, an empty one shows the family group.
 */
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Loading } from '#/components/page/Loading';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { userStore } from '#/store/userStore';
import { themeColors } from '#/theme';
import { FamilyGroup } from './group/FamilyGroup';
import { InvitePrompt } from './prompt/InvitePrompt';
import { useInvitation } from './prompt/useInvitation';
import { childInfo } from './requests';

/** The family group of the child that is selected in the host. */
export function FriendsIndexScreen() {
  const { studentId, studentName } = userStore();
  const child = useRequest(childInfo, [{ id: studentId }]);
  const { relations, skip } = useInvitation(child.data !== undefined);
  useTitle(`${studentName}的亲友团`);

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={child}>
        {(record) => {
          // This check must come first, since undefined means not yet known, whereas an empty list
          // means nothing to prompt for.
          if (!relations) return <Loading />;
          if (relations.length > 0) return <InvitePrompt relations={relations} avatar={record.avatar} onSkip={skip} />;
          return <FamilyGroup child={record} />;
        }}
      </Loaded>
    </Container>
  );
}
