import dayjs from 'dayjs';
import { growthArchivesImages } from '#/assets/images/growthArchives';
import { type MediaResource, mediaToSend } from '#/components/media/mediaResource';
import { filesOf } from '#/components/moments/momentFiles';
import type { ArchiveActivity } from '#/screens/growthArchives/requests/moments';
import type { ArchiveRecord, RecordForm } from '#/screens/growthArchives/requests/records';
import type { Id } from '#/services/serviceAddresses';

/** The fields of the record editor. */
export type RecordFields = {
  title: string;
  content: string;
  /** As the platform writes it: "2026-12-01 08:30:00". */
  time: string;
  /** Empty for none. */
  themeId: Id;
  media: readonly MediaResource[];
};

export const timeOf = (date: Date | number) => dayjs(date).format('YYYY-MM-DD HH:mm:ss');

export const newRecord = (now: number): RecordFields => ({
  title: '',
  content: '',
  time: timeOf(now),
  themeId: '',
  media: [],
});

export const fieldsOf = ({ title, content, createTime, directoryId, archivesMedia }: ArchiveRecord): RecordFields => ({
  title: title ?? '',
  content: content ?? '',
  time: createTime ?? '',
  themeId: directoryId ?? '',
  // In the same form as after an upload: if the response to a save was lost, the saved files are recognized as the same.
  media: withPosters(mediaToSend(archivesMedia ?? [])),
});

/** In UTF-16 units, as inputs count them. */
export const TITLE_LENGTH = 15;

/** Cuts a moment's title, which can be longer. If the cut splits an emoji, its first half is removed as well. */
export const titleFrom = (title?: string) => (title ?? '').slice(0, TITLE_LENGTH).replace(/[\uD800-\uDBFF]$/, '');

/** The first values of a record made from a moment: its text, films and voices. The user chooses the pictures separately. */
export const fieldsFromMoment = ({ textContent, createTime, actionMedia }: ArchiveActivity, now: number) => ({
  content: textContent ?? '',
  time: /^\d{4}-\d\d-\d\d( \d\d:\d\d(:\d\d)?)?$/.test(createTime) ? timeOf(dayjs(createTime).toDate()) : timeOf(now),
  media: withPosters(filesOf({ actionMedia }).filter(({ resourceType }) => resourceType !== 1)),
});

/** All films show the same poster, as in the album. */
const withPosters = (media: readonly MediaResource[]) =>
  media
    .filter(({ resourceType }) => [1, 2, 3].includes(resourceType))
    .map((file) => (file.resourceType === 2 ? { ...file, cover: growthArchivesImages.FilmPoster } : file));

/** What is missing, in the order of the fields. Parents choose no theme: all their records belong to "家庭时光". */
export const problemsOf = ({ title, content, themeId, media }: RecordFields, isStaff: boolean) => ({
  title: title.trim() ? undefined : '请输入标题',
  themeId: isStaff && !themeId ? '请选择主题' : undefined,
  content: content.trim() || media.length > 0 ? undefined : '请输入内容或者上传文件',
});

/** `momentId` names the class moment that the record was made from, if there is one. */
export function bodyOf(
  { title, content, time, themeId, media }: RecordFields,
  archivesId: Id,
  momentId?: Id,
): RecordForm {
  const sourceId = momentId ? String(momentId) : '';
  return {
    archivesId,
    directoryId: themeId,
    source: sourceId ? 2 : 1,
    sourceId,
    sourceCreateTime: time,
    title,
    content,
    archivesMedia: mediaToSend(media).map((file) => ({
      ...file,
      cover: file.resourceType === 2 ? growthArchivesImages.WideFilmPoster : '',
      sourceId,
    })),
  };
}
