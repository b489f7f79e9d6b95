import { useState } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { type FamilyInviteResult, getParentUnActive } from '#/screens/circleOfFriends/requests';
import type { Id } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { themeColors } from '#/theme';
import { InviteForm } from './InviteForm';
import { InviteResults } from './InviteResults';

/** A number that was picked from the phone's contacts, and the relation that it was picked for. */
type Params = { phone: string; invitedId: Id };

/** Invites relatives by mobile number, one for each relation for which the child has no relative yet. */
export function SetInviteTelScreen({ route, navigation }: ScreenProps<'FriendsStack', Params>) {
  const { studentId, instId } = userStore();
  const missing = useRequest(getParentUnActive, [{ sid: studentId, instId }]);
  const [results, setResults] = useState<FamilyInviteResult[]>([]);
  const [formVersion, setFormVersion] = useState(1);

  const showResults = (answer: FamilyInviteResult[]) => {
    setResults(answer);
    setFormVersion(formVersion + 1);
  };
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={missing}>
        {(relations) => (
          <InviteForm
            key={formVersion}
            relations={relations}
            picked={route.params}
            onPickedUsed={() => navigation.setParams({ phone: undefined, invitedId: undefined })}
            onInvited={showResults}
          />
        )}
      </Loaded>
      <InviteResults results={results} onClose={() => setResults([])} />
    </Container>
  );
}
