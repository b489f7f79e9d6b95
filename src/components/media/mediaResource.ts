import type { Id } from '#/services/serviceAddresses';

/** A picture, film or recording of a task, a check-in or an archive record. */
export type MediaResource = {
  /** 1 picture, 2 film, 3 recording. */
  resourceType: number;
  url: string;
  /** In bytes; 0 where it is not known. */
  fileSize: number;
  /** A film's poster. */
  cover?: string;
  /** The class moment that it was taken from. */
  sourceId?: Id;
};

/** The files as a form sends them: pictures first, then films, then voices. */
export const mediaToSend = (resource: readonly MediaResource[]): MediaResource[] =>
  [1, 2, 3].flatMap((type) =>
    resource
      .filter(({ resourceType }) => resourceType === type)
      .map(({ url, fileSize }) => ({ resourceType: type, url, fileSize: fileSize || 0 })),
  );
