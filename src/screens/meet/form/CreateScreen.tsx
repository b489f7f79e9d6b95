import type { ScreenProps } from '#/components/navigation/routes';
import type { Id } from '#/services/serviceAddresses';
import { EditMeeting } from './EditMeeting';
import { NewMeeting } from './NewMeeting';

/** `status`: as the list knows it; how the meeting stands by now says itself. */
type Params = { meetingId: Id; status: number };

/** Calls a meeting, or changes one. */
export function CreateScreen({ route }: ScreenProps<'MeetStack', Params>) {
  const { meetingId } = route.params ?? {};
  return meetingId ? <EditMeeting meetingId={meetingId} /> : <NewMeeting />;
}
