import { moment } from '../../../core/calendar.ts';
import type { World } from '../../../core/world.ts';
import { shownAuthor } from '../../../school/authors.ts';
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

/** All pages of an album in their order. Chapters without a record are left out, and common pages that the school hides. */
export function albumPages(world: World, archive: Archive): AlbumPage[] {
  const { semesterId, profile, family, parentWords, teacherWords } = archive;
  const student = findStudent(world, archive.studentId);
  const { className } = classInfo(world, student);
  const semesterName = findSemester(world, semesterId).name;
  const { themes, teachers, photoWall, groupPhoto, blessingVideo } = classSettings(world, semesterId, student.classId);
  const common = schoolSettings(world, semesterId).pages;
  const chapters = [...themes, { id: FAMILY_THEME, ...familyTheme }];

  /** A common page with its title, if the school shows it. */
  const shown = (type: number, page: Untitled) => {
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
    ...shown(1, { tmpType: 1, profile: profileOf(1) }),
    ...shown(8, { tmpType: 10, profile: profileOf(8) }),
    ...shown(2, { tmpType: 2, teachers }),
    ...shown(3, { tmpType: 3, ...profile }),
    ...shown(4, { tmpType: 4, ...family }),
    ...chapters.flatMap((theme) => chapter(world, theme, archive.records)),
    ...(photoWall.isShown
      ? [{ tmpType: 11, title: '班级照片墙', content: wallOf(world, photoWall, student.classId) } as const]
      : []),
    ...(groupPhoto.isShown ? [{ tmpType: 12, title: '班级集体照', content: groupPhoto.content } as const] : []),
    ...(blessingVideo.isShown ? [{ tmpType: 13, title: '老师祝福视频', content: blessingVideo.content } as const] : []),
    ...shown(5, { tmpType: 5, ...parentWords }),
    ...shown(6, { tmpType: 6, ...teacherWords }),
    ...reportPages(world, archive).flatMap((page) => shown(7, { tmpType: 7, ...page })),
  ];
}

/** The ratings, and the teacher's comment on a page of its own. */
function reportPages(world: World, archive: Archive) {
  if (!archive.report) return [];
  const { subjects, comment } = reportOf(world, archive);
  const ratings = { subjects, comment: '' };
  return comment ? [ratings, { subjects: [], comment }] : [ratings];
}

/** Until someone composes it, the photo wall shows the children whose faces the school knows. */
const wallOf = (world: World, { content }: ClassPage, classId: number) =>
  Object.keys(content).length > 0
    ? content
    : newWall(studentsOf(world, classId).filter(({ id }) => ownFaceOf(world, id)));

type WithoutTitle<Page> = Page extends AlbumPage ? Omit<Page, 'title'> : never;
type Untitled = WithoutTitle<AlbumPage>;

/** A title page, then the records: two short ones by the same side share a page, a long one goes on over several. */
function chapter(world: World, { id, name: title, intro }: Omit<Theme, 'labelIds'>, all: ThemeRecord[]): ThemePage[] {
  const records = all.filter(({ themeId }) => themeId === id);
  if (records.length === 0) return [];
  const pages: ThemePage[] = [];
  for (const record of records) {
    const editType = 'staffId' in record.author ? 1 : 2;
    const [first = [], ...further] = portions(record.media);
    const part = {
      ...{ title: record.title, content: record.content, media: first },
      date: moment(record.time).format('YYYY年M月D日'),
      author: shownAuthor(world, record.author).name,
    };
    const before = pages.at(-1);
    if (before?.editType === editType && before.recordId.length === 1 && isShort(part) && before.parts.every(isShort)) {
      before.recordId.push(record.id);
      before.parts.push(part);
      continue;
    }
    const page = { tmpType: 8, title, themeId: id, editType, intro: '' } as const;
    pages.push({ ...page, recordId: [record.id], parts: [part] });
    for (const media of further) {
      pages.push({ ...page, recordId: [], parts: [{ title: '', content: '', date: '', author: '', media }] });
    }
  }
  return [{ tmpType: 8, title, themeId: String(id), recordId: [], editType: 0, intro, parts: [] }, ...pages];
}

/** Four files fit beside a record's text, six on a page of their own. */
const portions = <T>(media: T[]) => [
  media.slice(0, 4),
  ...Array.from({ length: Math.ceil((media.length - 4) / 6) }, (_, index) =>
    media.slice(4 + index * 6, 10 + index * 6),
  ),
];

const isShort = ({ content, media }: ThemePage['parts'][number]) => content.length <= 40 && media.length <= 2;
