import { moment } from '../../core/calendar.ts';
import { counter } from '../../core/counter.ts';
import { type Random, randomFrom } from '../../core/random.ts';
import type { World } from '../../core/world.ts';
import type { Grade, Student } from '../../school/records.ts';
import { allClasses, familyHasAccount, school, studentsOf, teachersOf } from '../../school/school.ts';
import { semesters } from '../growthArchives/semesters.ts';
import { catalogue, reviewTexts } from './catalogue.ts';
import type { ChildReviews, GradeSettings, Item, Kind, Period, Template } from './records.ts';

/**
 * Every class has finished the reviews of earlier months and is working on this month's: in class 101 that is period 10101.
 * Children whose family has an account have already got theirs, which their parents haven't answered yet.
 */
export function makeContactBook(world: World) {
  const items = catalogue();
  const settings = new Map(school(world).grades.map((grade) => [grade.id, settingsOf(grade, items)]));
  const periods = world.scene === 'empty' ? [] : allClasses(world).flatMap(({ id }) => periodsOf(world, id));
  for (const period of periods) {
    const grade = allClasses(world).find(({ id }) => id === period.classId)?.grade;
    const chosen = settings.get(grade?.id ?? 0)?.chosen;
    if (chosen) addReviews(world, period, chosen);
  }
  return { items, settings, periods, nextPeriod: counter(1_000_001), nextItem: counter(100_001) };
}

function settingsOf({ name }: Grade, items: Item[]): GradeSettings {
  const template = (['小', '中', '大'].findIndex((size) => name.startsWith(size)) + 1 || 1) as Template;
  const chosen = (kind: Kind) => ({
    template,
    codes: items.filter((one) => one.kind === kind && one.template === template && one.isBase).map(({ code }) => code),
  });
  return { frequency: 3, chosen: { 1: chosen(1), 3: chosen(3) } };
}

/** The last three months of each semester, the newest first. */
function periodsOf(world: World, classId: number): Period[] {
  const months = semesters(world).flatMap(({ id: semesterId, startDate, endDate }) => {
    const end = moment(endDate);
    const newest = (world.now().isBefore(end) ? world.now() : end).startOf('month');
    return [2, 1, 0]
      .map((monthsAgo) => ({ semesterId, month: newest.subtract(monthsAgo, 'month') }))
      .filter(({ month }) => !month.isBefore(startDate));
  });
  return months.reverse().map(({ semesterId, month }, index) => {
    const days = [month, month.endOf('month')];
    return {
      id: classId * 100 + index + 1,
      ...{ classId, semesterId },
      name: days.map((day) => day.format('YYYY.MM.DD')).join('至'),
      startDate: month.format('YYYY-MM-DD'),
      endDate: month.endOf('month').format('YYYY-MM-DD'),
      reviews: new Map(),
    };
  });
}

function addReviews(world: World, period: Period, chosen: GradeSettings['chosen']) {
  const isNewest = period.id % 100 === 1;
  const [teacher] = teachersOf(world, period.classId);
  for (const student of studentsOf(world, period.classId)) {
    const random = randomFrom('commBook', period.id, student.id);
    const hasAccount = familyHasAccount(world, student.family);
    if (isNewest && !hasAccount && random.chance(0.4)) continue;
    const isSent = !isNewest || hasAccount || random.chance(0.6);
    const isFilled = isSent && (!isNewest || !hasAccount) && random.chance(isNewest ? 0.4 : 0.9);
    const reviews: ChildReviews = {
      1: {
        authorId: teacher?.id ?? 0,
        content: random.pick(reviewTexts).content,
        imgs: random.chance(0.5) ? [`${world.mediaUrl}/production/photos/${random.pick(photos)}.jpg`] : [],
        ratings: randomRatings(chosen[1].codes, random),
      },
      isSent,
      isRead: isFilled || (isSent && random.chance(0.5)),
    };
    if (isFilled) reviews[3] = answerOf(student, chosen[3].codes, random);
    period.reviews.set(student.id, reviews);
  }
}

const answerOf = ({ family }: Student, codes: number[], random: Random) => ({
  authorId: family[0]?.parentId ?? 0,
  content: random.pick(answers),
  imgs: [],
  ratings: randomRatings(codes, random),
});

const randomRatings = (codes: number[], random: Random) => codes.map((code) => ({ code, score: random.between(3, 5) }));

const photos = ['kite', 'artist-palette', 'seedling', 'teddy-bear', 'soccer-ball', 'musical-notes'];

const answers = [
  '在家会主动讲幼儿园的事，晚上能自己刷牙。谢谢老师的耐心陪伴！',
  '最近喜欢帮忙摆碗筷，就是睡觉还要催一催，我们会继续努力。',
  '周末一起读了两本绘本，讲得有模有样。希望在园多喝水。',
  '会把玩具收好了，遇到不开心的事也愿意说出来，进步很大。',
];
