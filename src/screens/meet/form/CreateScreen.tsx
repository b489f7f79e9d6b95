import type { ScreenProps } from '#/components/navigation/routes';
import type { Id } from '#/services/serviceAddresses';
import { EditMeeting } from './EditMeeting';
import { NewMeeting } from './NewMeeting';

/** Creates a meeting, or edits one. */
export function CreateScreen({ route }: ScreenProps<'MeetStack', { meetingId: Id }>) {
  const { meetingId } = route.params ?? {};
  return meetingId ? <EditMeeting meetingId={meetingId} /> : <NewMeeting />;
}
