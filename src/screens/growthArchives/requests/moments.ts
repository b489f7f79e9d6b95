import { question } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** A class moment, as the archives take it in. */
export type ArchiveActivity = {
  /** Lists go on from the last one's. */
  actionId: Id;
  /** The archive's theme that it belongs to. */
  directoryId?: Id;
  title: string;
  textContent: string;
  /** Shown as it comes. */
  createTime: string;
  publisherName: string;
  publisherAvatar: string;
  /** 1: it is in the archive already. */
  hasImport?: number;
  actionMedia?: ArchiveActivityMedia[] | null;
};

export type ArchiveActivityMedia = {
  /** 1 picture, 2 film, 3 recording. */
  type: number;
  url: string;
  cover?: string;
  size?: number;
  /** 1: a picture that shows the archive's child. */
  recommend?: number;
};

/** The moments on whose photos the parent's child was found, and the parent's own; `lastId` is "0" at first. */
export const momentListByFace = question(
  (params: { lastId: Id }) => ({ url: eduUrl`/v1/archives/actions/student-garden-actions`, method: 'get', params }),
  ({ actionsInfo }: { actionsInfo?: ArchiveActivity[] }) => actionsInfo ?? [],
);
