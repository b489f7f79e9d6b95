import { Films, Pictures, Voices } from './mediaFiles';
import type { MediaResource } from './mediaResource';

/** The files of a record, to look at and listen to. */
export const Media = ({ resource }: { resource?: readonly MediaResource[] | null }) =>
  resource && (
    <>
      <Pictures resource={resource} />
      <Films resource={resource} />
      <Voices resource={resource} />
    </>
  );
