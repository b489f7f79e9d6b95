import { featureStack } from '#/components/navigation/featureStack';
import { CreateScreen } from './form/CreateScreen';
import { prefetchMeetings } from './list/MeetingItem';
import { MeetingList } from './list/MeetingList';
import { MeetingMinutes } from './minutes/MeetingMinutes';

/** The staff's meetings, their recordings, and the minutes that are made from them. */
export const MeetStack = featureStack({
  screens: {
    IndexScreen: { title: '会议列表', screen: () => MeetingList, prefetch: prefetchMeetings },
    /** Without `meetingId` it creates a new meeting. */
    CreateScreen: { title: '发起会议', screen: () => CreateScreen },
    DetailScreen: { title: '会议纪要', screen: () => MeetingMinutes },
  },
});
