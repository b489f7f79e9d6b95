/*
 * Serves and changes what a school sets for one semester's albums: its shared pages, and the cover
 * of each grade. Handlers reach the stored settings through `settingsOf`, which reads `semesterId`
 * from the query or body on its own, so a request must carry it beside the fields of its route.
 * Writes change the stored objects in place, then mark the semester's archives through
 * `markAllChanged`. Reading uses staff routes, writing admin routes.
 */
import { id, oneOf, optional, read, record, text } from '../../../core/fields.ts';
import { refuse } from '../../../core/reply.ts';
import { adminRoute, staffRoute } from '../../../core/router.ts';
import type { World } from '../../../core/world.ts';
import { school } from '../../../school/school.ts';
import { growthArchives, markChanged, schoolSettings } from '../growthArchives.ts';
import { findSemester } from '../semesters.ts';
import { chosenCover, covers } from './covers.ts';

/** The pages that all albums of a semester share. */
export const schoolPageRoutes = [
  staffRoute('get', '/v1/archives/growthRecord/instPageInfo', ({ world, query }) => ({
    data: settingsOf(world, query).pages.map(({ isShown, ...page }) => ({ ...page, display: isShown ? 1 : 0 })),
  })),
  adminRoute('patch', '/v1/archives/growthRecord/instPageEnable', ({ world, body }) => {
    const { enable } = read(body, { enable: oneOf('开关', [0, 1]) });
    findPage(world, body).isShown = enable === 1;
    markAllChanged(world, body);
  }),
  adminRoute('patch', '/v1/archives/growthRecord/instPageUpdate', ({ world, body }) => {
    const page = findPage(world, body);
    const { title, profile } = read(body, { title: text('页面标题', 20), profile: optional(record(profileFields)) });
    page.title = title;
    // Without a profile in the request the old one stays. `in` tests for the key and not its
    // value, so a page seeded with `profile: undefined` can still get its first profile.
    if (profile && 'profile' in page) page.profile = profile;
    markAllChanged(world, body);
  }),

  staffRoute('get', '/v1/archives/growthRecord/instCoverInfo', ({ world, query }) => {
    const { semesterId } = read(query, semesterField);
    return {
      data: school(world).grades.map(({ id: gradeId, name: gradeName }) => {
        const chosen = chosenCover(world, semesterId, gradeId);
        const coverInfo = covers(world).map((one) => ({ ...one, checked: one.themeId === chosen ? 1 : 0 }));
        return { gradeId, gradeName, coverInfo };
      }),
    };
  }),
  adminRoute('patch', '/v1/archives/growthRecord/instCoverSet', ({ world, body }) => {
    const { gradeId, themeId } = read(body, { gradeId: id('年级'), themeId: id('封面') });
    if (!covers(world).some((one) => one.themeId === themeId)) refuse(404, '该封面不存在');
    // The map has one entry per grade, so a new choice replaces the earlier one.
    settingsOf(world, body).covers.set(gradeId, themeId);
    markAllChanged(world, body);
  }),
];

/**
 * The routes above use these constants only inside their handlers, so they are initialised by the
 * time a request comes in.
 */
const semesterField = { semesterId: id('学期') };
const profileFields = {
  name: text('名字'),
  describe: text('介绍'),
  image: optional(text('图片')),
  avatar: optional(text('照片')),
};

const settingsOf = (world: World, source: unknown) =>
  schoolSettings(world, findSemester(world, read(source, semesterField).semesterId).id);

/**
 * Returns the stored page itself, not a copy: the assignments in the handlers change the settings
 * directly.
 */
function findPage(world: World, body: unknown) {
  const { type } = read(body, { type: id('页面') });
  return settingsOf(world, body).pages.find((one) => one.type === type) ?? refuse(404, '该页面不存在');
}

function markAllChanged(world: World, body: unknown) {
  const { semesterId } = read(body, semesterField);
  const all = [...growthArchives(world).archives.values()];
  markChanged(world, ...all.filter((one) => one.semesterId === semesterId));
}
