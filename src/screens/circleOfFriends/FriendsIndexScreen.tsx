import { useEffect, useState } from 'react';
import { useReturn } from '#/components/navigation/useReturn';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { circleOfdFriendsStore } from '#/store/circleOfdFriendsStore';
import { userStore } from '#/store/userStore';
import { themeColors } from '#/theme';
import { FamilyGroup } from './group/FamilyGroup';
import { InvitePrompt } from './prompt/InvitePrompt';
import { childInfo } from './requests';

/** The family group of the child that the parent follows. */
export function FriendsIndexScreen() {
  const { studentId, studentName } = userStore();
  const child = useRequest(childInfo, [{ id: studentId }]);
  const [isInviting, setIsInviting] = useState(opensForInviting);
  useTitle(`${studentName}的亲友团`);
  useReturn(child.reload);

  const isRead = child.data !== undefined;
  useEffect(() => {
    if (isRead) circleOfdFriendsStore.getState().setIsFirst(false);
  }, [isRead]);

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={child}>
        {(record) => {
          const group = <FamilyGroup child={record} onChange={() => void child.reload()} />;
          if (!isInviting) return group;
          return (
            <InvitePrompt avatar={record.avatar} onSkip={() => setIsInviting(false)}>
              {group}
            </InvitePrompt>
          );
        }}
      </Loaded>
    </Container>
  );
}

/** The host's link asks for it; only the first opening in a run of the app follows. */
function opensForInviting() {
  const { friendsOpen, isFirst } = circleOfdFriendsStore.getState();
  return friendsOpen === 1 && isFirst;
}
