import { moment } from '../../../core/calendar.ts';
import type { World } from '../../../core/world.ts';
import { describeAuthor } from '../../../school/authors.ts';
import { classInfo } from '../../../school/family.ts';
import { findStudent, studentsOf } from '../../../school/school.ts';
import { ownFaceOf } from '../../face/faces.ts';
import { reportOf } from '../evaluation/evaluation.ts';
import { classSettings, schoolSettings } from '../growthArchives.ts';
import {
  type AlbumPage,
  type Archive,
  type ClassPage,
  FAMILY_THEME,
  type Theme,
  type ThemePage,
  type ThemeRecord,
} from '../records.ts';
import { findSemester } from '../semesters.ts';
import { coverOf } from '../settings/covers.ts';
import { familyTheme } from '../settings/presetThemes.ts';
import { newWall } from '../site/composedPages.ts';
import { linesOf, textOnPages } from './textOnPages.ts';

/** All pages of an album in their order, without chapters that have no records and common pages that the school hides. */
export function albumPages(world: World, archive: Archive): AlbumPage[] {
  const { semesterId, profile, family, parentWords, teacherWords } = archive;
  const student = findStudent(world, archive.studentId);
  const { className } = classInfo(world, student);
  const semesterName = findSemester(world, semesterId).name;
  const { themes, teachers, photoWall, groupPhoto, blessingVideo } = classSettings(world, semesterId, student.classId);
  const common = schoolSettings(world, semesterId).pages;
  const chapters = [...themes, { id: FAMILY_THEME, ...familyTheme }];

  /** A common page with its title, if the school shows it. */
  const commonPage = (type: number, page: Untitled) => {
    const found = common.find((one) => one.type === type);
    return found?.isShown ? [{ ...page, title: found.title }] : [];
  };
  const profileOf = (type: number) => common.find((one) => one.type === type)?.profile;
  return [
    {
      tmpType: 0,
      title: '成长档案',
      cover: coverOf(world, semesterId, student.classId),
      studentName: student.name,
      className,
      semesterName,
    },
    ...commonPage(1, { tmpType: 1, profile: profileOf(1) }),
    ...commonPage(8, { tmpType: 10, profile: profileOf(8) }),
    ...commonPage(2, { tmpType: 2, teachers }),
    ...commonPage(3, { tmpType: 3, ...profile }),
    ...familyPages(family).flatMap((page) => commonPage(4, { tmpType: 4, ...page })),
    ...chapters.flatMap((theme) => chapterPages(world, theme, archive.records)),
    ...(photoWall.isShown
      ? [{ tmpType: 11, title: '班级照片墙', content: wallOf(world, photoWall, student.classId) } as const]
      : []),
    ...(groupPhoto.isShown ? [{ tmpType: 12, title: '班级集体照', content: groupPhoto.content } as const] : []),
    ...(blessingVideo.isShown ? [{ tmpType: 13, title: '老师祝福视频', content: blessingVideo.content } as const] : []),
    ...wordPages(parentWords).flatMap((page) => commonPage(5, { tmpType: 5, ...page })),
    ...wordPages(teacherWords).flatMap((page) => commonPage(6, { tmpType: 6, ...page })),
    ...reportPages(world, archive).flatMap((page) => commonPage(7, { tmpType: 7, ...page })),
  ];
}

/** The pages of a message to the child, as many as the text needs. */
const wordPages = ({ recordId, content }: Archive['parentWords']): Archive['parentWords'][] =>
  content ? messagePages(content.message).map((message) => ({ recordId, content: { message } })) : [{ recordId }];

/** The family's page. Text that doesn't fit under the photo continues on further pages. */
function familyPages({ recordId, content }: Archive['family']): Archive['family'][] {
  if (!content) return [{ recordId }];
  const [first = '', ...others] = textOnPages(content.describe, 19, 8);
  const nextParts = others.length > 0 ? messagePages(others.join('')) : [];
  return [
    { recordId, content: { ...content, describe: first } },
    ...nextParts.map((describe) => ({ recordId, content: { image: '', describe } })),
  ];
}

/** Splits a text into pages for the large letters of a message. */
const messagePages = (text: string) => textOnPages(text, 17, 13);

/** The pages of the evaluation report: the ratings, then the teacher's comment. */
function reportPages(world: World, archive: Archive) {
  if (!archive.report) return [];
  const { subjects, comment } = reportOf(world, archive);
  const ratings = { subjects, comment: '' };
  return comment ? [ratings, ...messagePages(comment).map((part) => ({ subjects: [], comment: part }))] : [ratings];
}

/** The photo wall. Until someone has edited it, it shows the children with a registered face. */
const wallOf = (world: World, { content }: ClassPage, classId: number) =>
  Object.keys(content).length > 0
    ? content
    : newWall(studentsOf(world, classId).filter(({ id }) => ownFaceOf(world, `child ${id}`)));

type WithoutTitle<Page> = Page extends AlbumPage ? Omit<Page, 'title'> : never;
type Untitled = WithoutTitle<AlbumPage>;

/** A theme's title page, then its records. Two short ones, both by staff or both by parents, share a page. */
function chapterPages(
  world: World,
  { id, name: title, intro }: Omit<Theme, 'labelIds'>,
  all: ThemeRecord[],
): ThemePage[] {
  const records = all.filter(({ themeId }) => themeId === id);
  if (records.length === 0) return [];
  const pages: ThemePage[] = [];
  for (const record of records) {
    const editType = 'staffId' in record.author ? 1 : 2;
    const [first, ...nextParts] = splitRecord(record);
    const part = {
      ...{ title: record.title, content: '', media: [], ...first },
      date: moment(record.time).format('YYYY年M月D日'),
      author: describeAuthor(world, record.author).name,
    };
    const before = pages.at(-1);
    if (before?.editType === editType && before.recordId.length === 1 && isShort(part) && before.parts.every(isShort)) {
      before.recordId.push(record.id);
      before.parts.push(part);
      continue;
    }
    const page = { tmpType: 8, title, themeId: id, editType, intro: '' } as const;
    pages.push({ ...page, recordId: [record.id], parts: [part] });
    for (const portion of nextParts) {
      pages.push({ ...page, recordId: [], parts: [{ title: '', date: '', author: '', ...portion }] });
    }
  }
  return [{ tmpType: 8, title, themeId: String(id), recordId: [], editType: 0, intro, parts: [] }, ...pages];
}

/** How many characters a line of a record has, and how many lines a page has. */
const WIDTH = 23;
const LINES = 20;

/** Splits a record into pages. Four files fit below the end of its text, six on a page without text. */
function splitRecord({ content, media }: ThemeRecord): Pick<ThemePage['parts'][number], 'content' | 'media'>[] {
  const texts = textOnPages(content, WIDTH, LINES);
  const end = texts.pop() ?? '';
  const maxFiles = linesOf(end, WIDTH).length <= LINES / 2 ? 4 : 0;
  return [
    ...texts.map((text) => ({ content: text, media: [] })),
    { content: end, media: media.slice(0, maxFiles) },
    ...Array.from({ length: Math.ceil((media.length - maxFiles) / 6) }, (_, index) => ({
      content: '',
      media: media.slice(maxFiles + index * 6, maxFiles + (index + 1) * 6),
    })),
  ];
}

const isShort = ({ content, media }: ThemePage['parts'][number]) =>
  linesOf(content, WIDTH).length <= 2 && media.length <= 2;
