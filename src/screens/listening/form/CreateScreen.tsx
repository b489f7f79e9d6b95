import type { ScreenProps } from '#/components/navigation/routes';
import type { Id } from '#/services/serviceAddresses';
import { EditPictures } from './EditPictures';
import { NewRecord } from './NewRecord';

/** Creates a record; with `listeningId`, edits the pictures of a stored one, and nothing else. */
export function CreateScreen({ route }: ScreenProps<'ListeningStack', { listeningId: Id }>) {
  const { listeningId } = route.params ?? {};
  return listeningId ? <EditPictures listeningId={listeningId} /> : <NewRecord />;
}
