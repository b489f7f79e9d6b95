import type { World } from '../../../core/world.ts';
import { allClasses } from '../../../school/school.ts';
import { schoolSettings } from '../growthArchives.ts';

/** The covers from which each grade can choose. The first is the default. */
export const covers = ({ mediaUrl }: World) =>
  [1, 2, 3, 4, 5, 6].map((themeId) => ({ themeId, url: `${mediaUrl}/prod/archives/theme/cover${themeId}.png` }));

export const chosenCover = (world: World, semesterId: number, gradeId: number) =>
  schoolSettings(world, semesterId).covers.get(gradeId) ?? 1;

/** The cover of a class's albums. */
export function coverOf(world: World, semesterId: number, classId: number): string {
  const grade = allClasses(world).find(({ id }) => id === classId)?.grade;
  const chosen = chosenCover(world, semesterId, grade?.id ?? 0);
  return covers(world).find(({ themeId }) => themeId === chosen)?.url ?? '';
}
