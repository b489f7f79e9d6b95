/*
 * Reads and changes the pages that a class has in common for one semester. Each route gets the
 * stored settings object from `requestedSettings`, so assigning to its fields is what saves a
 * change. Both changes then mark the albums of the class, since each of them shows these pages.
 */
import { type Field, oneOf, read, text } from '../../../core/fields.ts';
import { refuse } from '../../../core/reply.ts';
import { staffRoute } from '../../../core/router.ts';
import { archivesWith, markChanged, requestedSettings } from '../growthArchives.ts';
import type { ClassPage } from '../records.ts';

/** The pages that all albums of a class share: its graduation season, and its teachers. */
export const classPageRoutes = [
  staffRoute('get', '/v1/archives/growthRecord/mySchDeptPageInfo', ({ world, query }) => {
    const { photoWall, groupPhoto, blessingVideo } = requestedSettings(world, query);
    return {
      data: {
        ...{ photoWall: photoWall.isShown ? 1 : 0, photoWallProfile: photoWall.content },
        ...{ groupPhoto: groupPhoto.isShown ? 1 : 0, groupPhotoProfile: groupPhoto.content },
        ...{ blessingVideo: blessingVideo.isShown ? 1 : 0, blessingVideoProfile: blessingVideo.content },
      },
    };
  }),
  staffRoute('patch', '/v1/archives/growthRecord/mySchDeptPageInfoSet', ({ world, body }) => {
    const settings = requestedSettings(world, body);
    // `content` is declared further down, which works because this runs only when a request
    // arrives, after the whole module has loaded.
    const { setStatus, setType, profile } = read(body, {
      setStatus: oneOf('开关', [0, 1]),
      setType: oneOf('页面', [1, 2, 3]),
      profile: content,
    });
    const key = ({ 1: 'photoWall', 2: 'groupPhoto', 3: 'blessingVideo' } as const)[setType];
    // Replaces the page as a whole: elements that `profile` leaves out are gone, and hiding a page
    // also stores the content sent with it.
    settings[key] = { isShown: setStatus === 1, content: profile };
    // The new `changeTime` also puts PDF files made earlier out of date.
    markChanged(world, ...archivesWith(world, settings));
  }),

  staffRoute('get', '/v1/archives/growthRecord/myTeacherInfo', ({ world, query }) => {
    const { teachers } = requestedSettings(world, query);
    const [first, second, third] = teachers;
    if (!first) return {};
    // `tmpType` is the number of teachers. The first one's fields have no suffix, the others' end
    // in 2 and 3.
    return {
      data: {
        ...{ tmpType: teachers.length, ...first },
        ...(second && { name2: second.name, avatar2: second.avatar, intro2: second.intro }),
        ...(third && { name3: third.name, avatar3: third.avatar, intro3: third.intro }),
      },
    };
  }),
  staffRoute('patch', '/v1/archives/growthRecord/myTeacherInfoUpdate', ({ world, body }) => {
    const settings = requestedSettings(world, body);
    const { tmpType } = read(body, { tmpType: oneOf('模板', [1, 2, 3]) });
    const fields = body as Record<string, unknown>;
    // `tmpType` decides how many teachers are read: 2 takes `staffName` and `staffName2` and
    // ignores a third. The old list is replaced only after all of the new teachers have passed
    // `read`, so a refused one leaves it as it was.
    settings.teachers = ['', '2', '3'].slice(0, tmpType).map((suffix) =>
      read(
        {
          name: fields[`staffName${suffix}`],
          avatar: fields[`staffAvatar${suffix}`],
          intro: fields[`intro${suffix}`],
        },
        { name: text('老师名字'), avatar: text('老师照片'), intro: text('老师简介') },
      ),
    );
    markChanged(world, ...archivesWith(world, settings));
  }),
];

/** The template's page defines the content, so this only checks that it is a record. */
const content: Field<ClassPage['content']> = (value) =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
    ? (value as ClassPage['content'])
    : refuse(400, '页面内容格式不正确');
