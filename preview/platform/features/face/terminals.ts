import { route, staffRoute } from '../../core/router.ts';
import { enrolled, school } from '../../school/school.ts';

/** The school's terminals know people by their faces. Nobody has given theirs yet. */
export const terminalRoutes = [
  route('get', '/v1/contact/faces/status', () => ({ status: 1 })),

  staffRoute('get', '/v1/contact/faces/stats', ({ world }) => {
    const nobodyOf = (totalCount: number) => ({ percent: 0, totalCount, unenrolledCount: totalCount });
    return {
      studentStats: nobodyOf(enrolled(world).length),
      staffStats: nobodyOf(school(world).staff.size),
      isSelfEnrolled: false,
    };
  }),
];
