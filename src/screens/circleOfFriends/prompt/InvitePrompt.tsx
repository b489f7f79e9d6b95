import type { ReactNode } from 'react';
import { Loading } from '#/components/page/Loading';
import { useRequest } from '#/components/requests/useRequest';
import { getParentUnActive } from '#/screens/circleOfFriends/requests';
import { userStore } from '#/store/userStore';
import { OpenPageThree } from './OpenPageThree';
import { OpenPageTwo } from './OpenPageTwo';

type Props = {
  /** The child's picture. */
  avatar: string;
  onSkip: () => void;
  /** The family group, which follows at once where there is nobody to invite. */
  children: ReactNode;
};

/** Names the relatives whom the family group still lacks, before it shows the group itself. */
export function InvitePrompt({ avatar, onSkip, children }: Props) {
  const { studentId, instId } = userStore();
  const missing = useRequest(getParentUnActive, [{ sid: studentId, instId }]);
  if (!missing.data) return missing.hasFailed ? children : <Loading />;

  const relations = missing.data;
  // A family of which nearly nobody is there has other things to do first.
  if (relations.length === 0 || relations.length >= 20) return children;
  if (relations.length > 2) return <OpenPageTwo allFriends={relations} changePage={onSkip} />;
  return <OpenPageThree allFriends={relations} avatar={avatar} changePage={onSkip} />;
}
