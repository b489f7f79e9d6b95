import { id, oneOf, optional, read, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { type Call, checkPermission, staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { school } from '../../school/school.ts';
import { domainName } from './catalogue.ts';
import { contactBook, describeItem } from './commBook.ts';
import type { Item, Kind, Template } from './records.ts';

export const itemRoutes = [
  staffRoute('get', '/app/v1/commBook/items-statistics', ({ world }) =>
    school(world).grades.map(({ id: grade_id, name: grade_name }) => {
      const { frequency, chosen } = settingsOf(world, grade_id);
      const count = (kind: Kind) =>
        itemsOf(world, kind, chosen[kind].template).filter(isAmong(chosen[kind].codes)).length;
      return { grade_id, grade_name, frequency, school_behave: count(1), home_behave: count(3) };
    }),
  ),

  staffRoute('put', '/app/v1/commBook/items-frequency', (call) => {
    checkSettings(call);
    const { gradeId, frequency } = read(call.body, {
      gradeId: id('年级'),
      frequency: oneOf('点评频率', [0, 1, 2, 3, 4]),
    });
    settingsOf(call.world, gradeId).frequency = frequency;
  }),

  staffRoute('get', '/app/v1/commBook/items', ({ world, query }) => {
    const { gradeId, gradeType, behaveType } = read(query, {
      ...{ gradeId: id('年级'), ...kindField },
      gradeType: oneOf('模版', [0, 1, 2, 3]),
    });
    const { template, codes } = settingsOf(world, gradeId).chosen[behaveType];
    const shownTemplate: Template = gradeType || template;
    const isChosen = shownTemplate === template ? isAmong(codes) : ({ isBase }: Item) => isBase;
    return {
      grade_real_type: shownTemplate,
      list: itemsOf(world, behaveType, shownTemplate).map((item) => ({
        ...describeItem(item),
        is_chose: Number(isChosen(item)),
      })),
    };
  }),

  staffRoute('put', '/app/v1/commBook/items-set', (call) => {
    checkSettings(call);
    const { gradeId, gradeRealType, behaveType, codeStr } = read(call.body, {
      ...{ gradeId: id('年级'), ...kindField, ...templateField },
      codeStr: optional(text('点评项', 10_000), ''),
    });
    const codes = codeStr.split(',').map(Number);
    settingsOf(call.world, gradeId).chosen[behaveType] = { template: gradeRealType, codes };
  }),

  staffRoute('post', '/app/v1/commBook/items', (call) => {
    checkSettings(call);
    const { name, type, gradeRealType, behaveType } = read(call.body, {
      ...{ name: text('点评项', 25), type: id('领域'), ...kindField, ...templateField },
    });
    if (!domainName(behaveType, type)) refuse(400, '该领域不存在');
    const { items, nextItem } = contactBook(call.world);
    const code = nextItem();
    items.push({
      ...{ code, name, kind: behaveType, template: gradeRealType, domain: type },
      ...{ isBase: false, isOwn: true, isDeleted: false },
    });
    return { code };
  }),

  staffRoute('delete', '/app/v1/commBook/items', (call) => {
    checkSettings(call);
    const { code } = read(call.query, { code: id('点评项') });
    const item = contactBook(call.world).items.find((one) => one.code === code && !one.isDeleted);
    if (!item) return refuse(404, '该点评项不存在或已删除');
    if (!item.isOwn) return refuse(400, '只能删除自定义的点评项');
    item.isDeleted = true;
  }),
];

const kindField = { behaveType: oneOf('点评类型', [1, 3]) };
const templateField = { gradeRealType: oneOf('模版', [1, 2, 3]) };

const checkSettings = (call: Call) => checkPermission(call, 'comm_book_set', '设置家园联系册');

const settingsOf = (world: World, gradeId: number) =>
  contactBook(world).settings.get(gradeId) ?? refuse(404, '该年级不存在');

const itemsOf = (world: World, kind: Kind, template: Template) =>
  contactBook(world).items.filter((one) => one.kind === kind && one.template === template && !one.isDeleted);

const isAmong =
  (codes: number[]) =>
  ({ code }: Item) =>
    codes.includes(code);
