/** A face by which terminals know people: a member of staff's own, or one of a child's family. */
export type Face = {
  id: number;
  /** The member of staff, or the child. */
  ownerId: number;
  /** Whose it is in the child's family, "爸爸"; empty for staff. */
  relation: string;
  faceUrl: string;
  /** When it was taken in. */
  time: number;
  /** The terminal can't make out anyone. */
  isUnclear: boolean;
};

/** What a child's own face is called. It also finds the child on photos. */
export const SELF = '学生本人';
