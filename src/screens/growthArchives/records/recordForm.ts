import dayjs from 'dayjs';
import { growthArchivesImages } from '#/assets/images/growthArchives';
import { type MediaResource, mediaToSend } from '#/components/media/mediaResource';
import { filesOf } from '#/components/moments/momentFiles';
import type { ArchiveActivity } from '#/screens/growthArchives/requests/moments';
import type { ArchiveRecord, RecordForm } from '#/screens/growthArchives/requests/records';
import type { Id } from '#/services/serviceAddresses';

/** What the editor of a record holds. */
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
  // As an upload adds them: a picture whose saving was not answered is known again.
  media: withPosters(mediaToSend(archivesMedia ?? [])),
});

/** In the units that inputs count. */
export const TITLE_LENGTH = 15;

/** A moment's title can be longer; half an emoji at the end goes, too. */
export const titleFrom = (title?: string) => (title ?? '').slice(0, TITLE_LENGTH).replace(/[\uD800-\uDBFF]$/, '');

/** A moment's text, and its films and voices; which of its pictures the record gets is chosen. */
export const fieldsFromMoment = ({ textContent, createTime, actionMedia }: ArchiveActivity, now: number) => ({
  content: textContent ?? '',
  time: /^\d{4}-\d\d-\d\d( \d\d:\d\d(:\d\d)?)?$/.test(createTime) ? timeOf(dayjs(createTime).toDate()) : timeOf(now),
  media: withPosters(filesOf({ actionMedia }).filter(({ resourceType }) => resourceType !== 1)),
});

/** A stored film shows the common poster, as it does in the album. */
const withPosters = (media: readonly MediaResource[]) =>
  media
    .filter(({ resourceType }) => [1, 2, 3].includes(resourceType))
    .map((file) => (file.resourceType === 2 ? { ...file, cover: growthArchivesImages.FilmPoster } : file));

/** What is missing, in the order of the fields. Parents need no theme: theirs is the album's own. */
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
