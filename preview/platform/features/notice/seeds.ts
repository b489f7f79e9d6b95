/*
 * Turns the fixed texts into the notices a world starts with. Each text passes through makeNotice,
 * which settles its time, publisher and addressees. Published ones then go to addReaders, which
 * adds to the reactions map that makeNotice began with the publisher's own reading. Times count
 * back from the world's clock, so the notices keep their age whenever the world begins.
 */
import { moment } from '../../core/calendar.ts';
import { randomFrom } from '../../core/random.ts';
import { richText } from '../../core/richText.ts';
import type { World } from '../../core/world.ts';
import type { School, Staff } from '../../school/records.ts';
import { allClasses, school, userOf } from '../../school/school.ts';
import { schoolTimeAgo } from '../../school/schoolTime.ts';
import { sitePageHtml } from '../../site/page.ts';
import { storeObject } from '../../storage/store.ts';
import { addresseesOf } from './addressees.ts';
import type { Notice } from './records.ts';
import { type Text, texts } from './texts.ts';

/** The notices that exist when the world begins, with their readers and signatures. */
export function makeNotices(world: World): Notice[] {
  if (world.scene === 'empty') return [];
  return texts.map((text) => {
    const notice = makeNotice(world, text);
    // Notices awaiting review or rejected keep only the publisher's own reading.
    if (notice.status === 1) addReaders(world, notice, text);
    return notice;
  });
}

function makeNotice(world: World, text: Text): Notice {
  // The text's id doubles as the minute, which keeps notices of one day apart: from yesterday, id
  // 19 is dated 9:19 and id 20 9:20. For today, id 22 passes 100 - 22 = 78 to schoolTimeAgo.
  const published = timeOf(world, text.daysAgo, text.id);
  const publisher = publisherOf(world, text.by);
  const html = richText(text.text, world.mediaUrl, published);
  return {
    noticeId: text.id,
    type: text.isLink ? 2 : 1,
    title: text.title,
    cover: text.cover ? `${world.mediaUrl}/production/photos/${text.cover}.jpg` : '',
    content: text.isLink ? articleAt(world, text.title, html) : html,
    isTop: text.isTop ? 1 : 0,
    topEndtime: published.add(7, 'day').unix(),
    isSign: text.isSign ? 1 : 0,
    templateId: 0,
    musicId: text.song ?? 0,
    backgroundId: text.backdrop ?? 0,
    ...scopeOf(world, text),
    createUserId: publisher.id,
    publisher: publisher.name,
    publishUserType: text.fromSchool ? 2 : 1,
    createTime: published.unix(),
    updateTime: text.updated === undefined ? 0 : timeOf(world, text.updated, text.id).unix(),
    status: text.status ?? 1,
    reactions: new Map([[`staff ${publisher.id}` as const, { readTime: published.unix(), signUrl: '', signTime: 0 }]]),
  };
}

/** A time in the morning, `daysAgo` days ago; for today a short while ago. */
const timeOf = (world: World, daysAgo: number, minute: number) =>
  daysAgo === 0 ? schoolTimeAgo(world, 0, 100 - minute) : world.now().subtract(daysAgo, 'day').hour(9).minute(minute);

/**
 * An account matches no class name, so classId falls back to 0, which no staff member may have
 * among their classes. For a class name the first member of staff with that class is taken.
 */
function publisherOf(world: World, by: string): Staff {
  const classId = allClasses(world).find(({ name }) => name === by)?.id ?? 0;
  const found = [...school(world).staff.values()].find(
    ({ account, classIds }) => account === by || classIds.includes(classId),
  );
  if (!found) throw new Error(`Nobody publishes as ${by}`);
  return found;
}

/**
 * The first list present decides, in the order classes, families, colleagues; a text with none of
 * them goes to the whole school.
 */
function scopeOf(world: World, { classes, families, colleagues }: Text): Pick<Notice, 'scopeType' | 'scope'> {
  const { parents, students, staff }: School = school(world);
  // The default turns a parent missing from the map into one without an account, who then matches
  // no name.
  const isNamed = (accounts: string[], { account = '' } = {}) => accounts.includes(account);
  if (classes) {
    const chosen = allClasses(world).filter(({ name }) => classes.includes(name));
    return { scopeType: 1, scope: chosen.map(({ id }) => id) };
  }
  if (families) {
    // The accounts are those of parents, but the scope holds student ids. A child is chosen once
    // even if both parents are named.
    const chosen = [...students.values()].filter(({ family }) =>
      family.some(({ parentId }) => isNamed(families, parents.get(parentId))),
    );
    return { scopeType: 2, scope: chosen.map(({ id }) => id) };
  }
  if (colleagues) {
    const chosen = [...staff.values()].filter((one) => isNamed(colleagues, one));
    return { scopeType: 3, scope: chosen.map(({ id }) => id) };
  }
  return { scopeType: 4, scope: [] };
}

/** For a notice that is a link: stores the article as a page outside the mobile site. */
const articleAt = (world: World, title: string, html: string) =>
  storeObject(
    world,
    '/articles/vegetables.html',
    Buffer.from(
      sitePageHtml(world, title, `<style>body{padding:16px;background:#fff}img{width:100%;height:auto}</style>${html}`),
    ),
    'text/html',
  );

/** Adds readers and signatures: more for older notices. People with an account still have some to read and to sign. */
function addReaders(world: World, notice: Notice, { daysAgo }: Text) {
  const evening = moment(notice.createTime).hour(21);
  // The minute kept free before now leaves room for signTime, which is readTime + 60.
  const lastTime = Math.min(evening.unix(), world.now().unix() - 60);
  for (const { people } of addresseesOf(world, notice)) {
    const key = people.find((one) => (userOf(world, one)?.lastLoginTime ?? 0) > 0);
    const reader = key && userOf(world, key);
    if (!reader || notice.reactions.has(key)) continue;
    const random = randomFrom('notice', notice.noticeId, reader.id);
    // The chance of reading grows with age: 0.5 after one day, 0.85 after eight, certain from
    // eleven. Readers with an account leave everything newer than three days unread.
    if ((reader.account && daysAgo < 3) || !random.chance(0.45 + daysAgo * 0.05)) continue;
    const readTime = random.between(notice.createTime, lastTime);
    const hasSigned = notice.isSign === 1 && (reader.account ? daysAgo > 10 : random.chance(0.85));
    notice.reactions.set(key, {
      readTime,
      signUrl: hasSigned ? `${world.mediaUrl}/production/signatures/${reader.id}.png` : '',
      signTime: hasSigned ? readTime + 60 : 0,
    });
  }
}
