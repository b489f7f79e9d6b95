import type { PersonKey } from '../../core/account.ts';

/** A face by which terminals recognise people: of a member of staff, or of someone in a child's family. */
export type Face = {
  id: number;
  /** The member of staff, or the child. */
  owner: PersonKey;
  /** The person's relation to the child, "爸爸"; empty for staff. */
  relation: string;
  faceUrl: string;
  /** When it was added. */
  time: number;
  /** Whether the terminal can't recognise anyone on it. */
  isUnclear: boolean;
};

/** The `relation` of a child's own face. This face is also used to find the child on photos. */
export const SELF = '学生本人';
