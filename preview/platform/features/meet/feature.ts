/*
 * Puts the meeting minutes on the teachers' home page and joins the meeting and minutes routes
 * into one feature.
 */
import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { meetingRoutes } from './meetings.ts';
import { minutesRoutes } from './minutes.ts';

/**
 * The detail screen in the walk needs both the meeting's id and its organiser's.
 */
export const meet: Feature = {
  home: [{ title: '会议纪要', icon: 'studio-microphone', link: stackLink('MeetStack'), for: 'teacher' }],
  walk: {
    MeetStack: {
      // The teacher's own meeting, which she may change.
      DetailScreen: { params: { meetingId: 2, organizerUserId: 511 } },
    },
  },
  api: [meetingRoutes, minutesRoutes],
};
