/*
 * Answers the requests for lists of albums: staff get totals for their classes and the albums of
 * one class, parents get those of their chosen child. Page counts are worked out by `albumPages`
 * on each request, and record counts come from the archive's own records. The handlers here only
 * read the archives; the changes are made by other routes.
 */
import { id, read } from '../../core/fields.ts';
import { parentRoute, route, staffRoute } from '../../core/router.ts';
import { chosenChild } from '../../school/family.ts';
import { ownClasses } from '../../school/ownClasses.ts';
import { findStudent } from '../../school/school.ts';
import { albumPages } from './album/pages.ts';
import { archiveOf, archivesOf, findArchive, isLayoutRunning } from './growthArchives.ts';
import { findSemester, semesters } from './semesters.ts';
import { coverOf } from './settings/covers.ts';

/** How many pages an album needs at least to be bound. */
const LOWEST_PAGE = 24;

export const archiveRoutes = [
  route('get', '/v1/archives/growthRecord/semesterList', ({ world }) => ({
    semester: semesters(world).map(({ id: semesterId, name: semesterName, startDate, endDate }) => ({
      ...{ semesterId, semesterName, startDate, endDate },
    })),
  })),

  staffRoute('get', '/v1/archives/growthRecord/schDeptArchivesSummary', (call) => {
    const { world } = call;
    const semester = findSemester(world, read(call.query, semesterField).semesterId);
    // An album counts as soon as it has 24 pages. The total below is the sum over the caller's own
    // classes, not over the whole school.
    const classes = ownClasses(call).map(({ id: schDeptId, name }) => {
      const archives = archivesOf(world, semester.id, schDeptId);
      return {
        schDeptId,
        name,
        reachNum: archives.filter((one) => albumPages(world, one).length >= LOWEST_PAGE).length,
      };
    });
    const allReachNum = classes.reduce((sum, { reachNum }) => sum + reachNum, 0);
    return { schSummary: { allReachNum, schDeptSummaryInfo: classes } };
  }),

  staffRoute('get', '/v1/archives/growthRecord/studentArchivesList', ({ world, query }) => {
    const { semesterId, schDeptId } = read(query, { ...semesterField, schDeptId: id('班级') });
    const archives = archivesOf(world, findSemester(world, semesterId).id, schDeptId).map((archive) => {
      const { name: studentName, avatar } = findStudent(world, archive.studentId);
      // An author has either a `staffId` or a `parentId`, so every record that isn't from staff
      // counts as a parent's.
      const staffNum = archive.records.filter(({ author }) => 'staffId' in author).length;
      return {
        ...{ archivesId: archive.id, studentName, avatar },
        status: archive.isOrdered ? 2 : 1,
        totalPage: albumPages(world, archive).length,
        ...{ staffNum, parentNum: archive.records.length - staffNum },
      };
    });
    // The average has one decimal: 7 records in 3 albums give 2.33, then 23 after rounding the
    // tenfold, then 2.3. A class without albums gets 0, because `archives.length &&` avoids
    // dividing by zero.
    const parentRecords = archives.reduce((sum, { parentNum }) => sum + parentNum, 0);
    return {
      studentSummary: {
        parentRecordNumAvg: archives.length && Math.round((parentRecords / archives.length) * 10) / 10,
        cover: coverOf(world, semesterId, schDeptId),
        lowestPage: LOWEST_PAGE,
        studentArchives: archives,
      },
    };
  }),

  parentRoute('get', '/v1/archives/growthRecord/archivesList', ({ world, user }) => {
    const child = chosenChild(world, user);
    // Without a chosen child the list is empty, so the fallbacks for `child` below are there for
    // the types only.
    const archives = semesters(world).flatMap((semester) =>
      child ? [{ semester, ...archiveOf(world, semester.id, child) }] : [],
    );
    // Reversed, so the last semester comes first. The name is the child's name and the shortened
    // semester: 2026年秋季学期 becomes 2026年秋.
    return {
      archivesList: archives.reverse().map(({ semester, ...archive }) => ({
        id: archive.id,
        name: `${child?.name}${semester.name.replace('季学期', '')}`,
        cover: coverOf(world, semester.id, child?.classId ?? 0),
        totalPage: albumPages(world, archive).length,
        isCurrent: semester.isRunning ? 1 : 0,
        familyInfoStatus: archive.family.content ? 1 : 0,
        parentsRemarksStatus: archive.parentWords.content ? 1 : 0,
      })),
    };
  }),

  route('get', '/v1/archives/growthRecord/archiveTypesettingStatus', (call) => ({
    data: isLayoutRunning(call.world, findArchive(call, call.query)) ? 1 : 2,
  })),
];

/**
 * Stands below the routes that use it, which works because they read it only when a request comes
 * in, after the module has loaded.
 */
const semesterField = { semesterId: id('学期') };
