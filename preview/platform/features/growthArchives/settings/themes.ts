/*
 * Lets staff manage the themes of a class, which live as an ordered array in the class's settings.
 * Listing and adding find the settings from the request, while the other routes know only a
 * theme's id and search the settings of all classes through `findTheme`. Both ways lead to the
 * stored objects, so changes are made in place.
 */
import { id, list, optional, read, text } from '../../../core/fields.ts';
import { refuse } from '../../../core/reply.ts';
import { staffRoute } from '../../../core/router.ts';
import type { World } from '../../../core/world.ts';
import { labels } from '../../moments/seeds.ts';
import { archivesWith, growthArchives, markChanged, requestedSettings } from '../growthArchives.ts';

const MOST_THEMES = 7;

/** The chapters of a class's albums. */
export const themeRoutes = [
  staffRoute('get', '/v1/archives/growthRecord/subjectList', ({ world, query }) => ({
    list: requestedSettings(world, query).themes.map(({ labelIds, ...theme }) => ({
      ...theme,
      labelInfo: labels
        .filter(({ labelId }) => labelIds.includes(labelId))
        .map(({ labelId, name: labelName }) => ({ labelId, labelName })),
    })),
  })),
  staffRoute('post', '/v1/archives/growthRecord/subjectAdd', ({ world, body }) => {
    const { themes } = requestedSettings(world, body);
    // Checked before adding: with six themes a seventh is accepted, with seven the request is
    // refused.
    if (themes.length >= MOST_THEMES) refuse(400, `主题不能超过${MOST_THEMES}个`);
    themes.push({ id: growthArchives(world).nextId(), ...readTheme(body) });
  }),
  staffRoute('patch', '/v1/archives/growthRecord/subjectEdit', ({ world, body }) => {
    const { settings, theme } = findTheme(world, read(body, { id: id('主题') }).id);
    // Keeps the theme's id and its place in the list, and replaces its name, intro and labels
    // together. A field left out of the request is therefore emptied, not kept.
    Object.assign(theme, readTheme(body));
    markChanged(world, ...archivesWith(world, settings));
  }),
  staffRoute('delete', '/v1/archives/growthRecord/subjectDel', ({ world, query }) => {
    const { settings, theme } = findTheme(world, read(query, { id: id('主题') }).id);
    // Records point to their theme by id, so deleting a used theme would leave them without one.
    const isUsed = archivesWith(world, settings).some(({ records }) =>
      records.some(({ themeId }) => themeId === theme.id),
    );
    if (isUsed) refuse(400, '该主题下已有记录，不能删除');
    settings.themes.splice(settings.themes.indexOf(theme), 1);
  }),
  staffRoute('post', '/v1/archives/growthRecord/subjectSort', ({ world, body }) => {
    const { subIds } = read(body, { subIds: list('主题', id('主题')) });
    // The first id decides which class is sorted, and ids of other classes' themes are then
    // ignored.
    const { settings } = findTheme(world, subIds[0] ?? 0);
    // Unknown ids become nothing and the set drops repeats. For themes A, B and C, the ids C, A, A
    // give a size of 2 instead of 3 and are refused, so sorting can't lose a theme.
    const sorted = new Set(subIds.flatMap((one) => settings.themes.find((theme) => theme.id === one) ?? []));
    if (sorted.size !== settings.themes.length) refuse(400, '主题已有变化，请刷新后重试');
    settings.themes = [...sorted];
    markChanged(world, ...archivesWith(world, settings));
  }),
];

const readTheme = (body: unknown) => {
  const { label, ...theme } = read(body, {
    name: optional(text('主题标题', 10), ''),
    intro: optional(text('主题介绍', 400), ''),
    label: optional(list('标签', id('标签')), []),
  });
  return { ...theme, labelIds: label };
};

function findTheme(world: World, themeId: number) {
  const found = [...growthArchives(world).classes.values()].flatMap((settings) =>
    settings.themes.filter(({ id }) => id === themeId).map((theme) => ({ settings, theme })),
  );
  return found[0] ?? refuse(404, '该主题不存在或已删除');
}
