import type { Author } from '../../school/records.ts';

/** Half a school year; dates as "2026-09-01". */
export type Semester = { id: number; name: string; startDate: string; endDate: string; isRunning: boolean };

/** A child's album of one semester. */
export type Archive = {
  id: number;
  semesterId: number;
  studentId: number;
  /** The records of the class's themes and of the family, newest last. */
  records: ThemeRecord[];
  /** The pages that every album has once. */
  profile: Page<{ name: string; avatar: string; gender: string; class: string; age: string }>;
  family: Page<{ image: string; describe: string }>;
  parentWords: Page<{ message: string }>;
  teacherWords: Page<{ message: string }>;
  answers: Answer[];
  /** The evaluation report in the album, as it was when the report was made. */
  report?: Answer[];
  /** The last change, in Unix milliseconds. After it the album is laid out again, which takes a while. */
  changeTime: number;
  /** Whether the family has ordered a printed album. */
  isOrdered: boolean;
  export?: PdfExport;
};

/** `content` is missing until someone has filled the page. */
export type Page<Content> = { recordId: number; content?: Content };

export type ThemeRecord = {
  id: number;
  /** `FAMILY_THEME` for what parents write, otherwise one of the class's themes. */
  themeId: number;
  author: Author;
  title: string;
  content: string;
  time: number;
  /** The class moment from which it was imported; 0 for none. */
  momentId: number;
  media: RecordMedia[];
};

/** The chapter "家庭时光", which every album has. */
export const FAMILY_THEME = 1;

export type RecordMedia = {
  /** 1 picture, 2 film, 3 recording. */
  resourceType: 1 | 2 | 3;
  url: string;
  /** In bytes. */
  fileSize: number;
  cover: string;
  sourceId: string;
};

/** A child's rating for one topic. A comment has no option. */
export type Answer = { topicId: number; optionId: number | ''; content: string };

export type PdfExport = {
  id: number;
  /** 1 finished, 2 failed, 3 running. */
  status: 1 | 2 | 3;
  url?: string;
  /** The album's `changeTime` when the file was made: after a later change the file is out of date. */
  changeTime: number;
};

/** A chapter in the albums of a class. */
export type Theme = { id: number; name: string; intro: string; labelIds: number[] };

/** The settings of one class for a semester. */
export type ClassSettings = {
  semesterId: number;
  classId: number;
  themes: Theme[];
  photoWall: ClassPage;
  groupPhoto: ClassPage;
  blessingVideo: ClassPage;
  /** 1 small, 2 middle, 3 large classes; 0 none yet. */
  evaluationGrade: number;
  /** One to three teachers; empty until the class has written its page about them. */
  teachers: Teacher[];
};

export type Teacher = { name: string; avatar: string; intro: string };

/** A page of the graduation season. `content`: the text or picture of each element of its template, by the element's id. */
export type ClassPage = { isShown: boolean; content: Record<string, PageElement> };
export type PageElement = {
  text?: string;
  /** A picture, or a film's poster. */
  source?: string;
  /** A film, and the QR code of its address. */
  url?: string;
  qrCode?: string;
};

/** The school's settings for a semester. */
export type SchoolSettings = {
  pages: CommonPage[];
  /** The cover that each grade has chosen, by the grade's id. */
  covers: Map<number, number>;
};

/**
 * 1 my school, 2 my teacher, 3 my profile, 4 family, 5 parents' words, 6 teacher's words, 7 evaluation report,
 * 8 my principal.
 */
export type CommonPage = { type: number; isShown: boolean; title: string; profile?: SchoolProfile };
export type SchoolProfile = { name: string; describe: string; image?: string; avatar?: string };

/**
 * One page as the album shows it; `albumPages` in album/pages.ts makes them in their order. `tmpType` is the app's number for
 * the kind of page. A page whose content hasn't been written yet is there too, but without the field.
 */
export type AlbumPage = { title: string } & (
  | { tmpType: 0; cover: string; studentName: string; className: string; semesterName: string }
  /** 1 the school, 10 its principal. */
  | { tmpType: 1 | 10; profile?: SchoolProfile }
  | { tmpType: 2; teachers: Teacher[] }
  | ({ tmpType: 3 } & Archive['profile'])
  | ({ tmpType: 4 } & Archive['family'])
  /** 5 the parents' words, 6 the teacher's. */
  | ({ tmpType: 5 | 6 } & Archive['parentWords'])
  | {
      tmpType: 7;
      subjects: { name: string; topics: { name: string; score: number; option: string }[] }[];
      comment: string;
    }
  | ThemePage
  /** 11 the photo wall, 12 the group photo, 13 the teachers' film. */
  | { tmpType: 11 | 12 | 13; content: ClassPage['content'] }
);

export type ThemePage = {
  title: string;
  tmpType: 8;
  /** A text on the theme's title page, a number on the pages of its records. */
  themeId: string | number;
  /** The ids of the records that begin on this page. Empty on a title page, and on a page that continues a long record. */
  recordId: number[];
  /** Who wrote them: 1 staff, 2 parents; 0 on a title page. */
  editType: 0 | 1 | 2;
  /** The theme's introduction, on its title page. */
  intro: string;
  /** The content of this page. The part that continues a record has only the rest of its text or files. */
  parts: { title: string; content: string; date: string; author: string; media: RecordMedia[] }[];
};
