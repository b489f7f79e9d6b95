import type { ScreenProps } from '#/components/navigation/routes';
import type { Id } from '#/services/serviceAddresses';
import { EditPictures } from './EditPictures';
import { NewRecord } from './NewRecord';

/** A new record, or the pictures of a stored one: nothing else of it changes here. */
export function CreateScreen({ route }: ScreenProps<'ListeningStack', { listeningId: Id }>) {
  const { listeningId } = route.params ?? {};
  return listeningId ? <EditPictures listeningId={listeningId} /> : <NewRecord />;
}
