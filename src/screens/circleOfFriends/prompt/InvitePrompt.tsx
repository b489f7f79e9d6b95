import { OpenPageThree } from './OpenPageThree';
import { OpenPageTwo } from './OpenPageTwo';

type Props = {
  /** Those whom the family group lacks. */
  relations: readonly number[];
  /** The child's picture. */
  avatar: string;
  onSkip: () => void;
};

/** Asks to invite relatives, in place of the family group. */
export const InvitePrompt = ({ relations, avatar, onSkip }: Props) =>
  relations.length > 2 ? (
    <OpenPageTwo allFriends={relations} changePage={onSkip} />
  ) : (
    <OpenPageThree allFriends={relations} avatar={avatar} changePage={onSkip} />
  );
