import { OpenPageThree } from './OpenPageThree';
import { OpenPageTwo } from './OpenPageTwo';

type Props = {
  /** The relations that are missing in the family group. */
  relations: readonly number[];
  /** The child's picture. */
  avatar: string;
  onSkip: () => void;
};

/** Shown instead of the family group; asks the parent to invite relatives. */
export const InvitePrompt = ({ relations, avatar, onSkip }: Props) =>
  relations.length > 2 ? (
    <OpenPageTwo allFriends={relations} changePage={onSkip} />
  ) : (
    <OpenPageThree allFriends={relations} avatar={avatar} changePage={onSkip} />
  );
