/*
 * Holds the fixed catalogue of templates from which a form can be started, and the categories they
 * are grouped under. It is plain data: a template names its category by cateId and lists its
 * questions, whose widget selects the kind of input. The designer page looks a template up by its
 * id.
 */
import type { Question } from './schema.ts';

/**
 * The ids come from the position, counted from 1, so 信息收集 at index 1 gets cateId 2. Inserting or
 * reordering names shifts the ids, while the templates below hold theirs as literal numbers and
 * would change category; a new name belongs at the end.
 */
export const categories = ['家园活动', '信息收集', '园务登记'].map((cateName, index) => ({
  cateId: index + 1,
  cateName,
}));

/** A template from which a form can be started. */
export type Template = { id: number; name: string; icon: string; cateId: number; questions: Question[] };

/**
 * Each id must be unique, because the lookup takes the first match. Question keys need to differ
 * only within one template: 'note' occurs in both 1 and 5. The choices of radio and checkboxes are
 * given as plain texts in options.
 */
export const templates: Template[] = [
  {
    ...{ id: 1, name: '聚会带什么', icon: 'party-popper', cateId: 1 },
    questions: [
      { key: 'what', title: '我带什么', widget: 'input', required: true, placeholder: '例如：一盘水果' },
      { key: 'people', title: '几人参加', widget: 'inputNumber', required: true, placeholder: '含孩子' },
      { key: 'help', title: '可以帮忙', widget: 'checkboxes', options: ['布置教室', '拍照', '收拾整理'] },
      { key: 'note', title: '备注', widget: 'textArea', placeholder: '过敏食物等' },
    ],
  },
  {
    ...{ id: 2, name: '亲子出游报名', icon: 'bus', cateId: 1 },
    questions: [
      { key: 'goes', title: '是否参加', widget: 'radio', required: true, options: ['参加', '不参加'] },
      { key: 'adults', title: '随行大人', widget: 'inputNumber', placeholder: '几位大人一起去' },
      { key: 'mobile', title: '联系电话', widget: 'phoneNumber', required: true, placeholder: '出游当天能接通' },
    ],
  },
  {
    ...{ id: 3, name: '紧急联系人', icon: 'telephone-receiver', cateId: 2 },
    questions: [
      { key: 'name', title: '联系人', widget: 'input', required: true, placeholder: '父母以外的一位亲属' },
      { key: 'mobile', title: '手机号码', widget: 'phoneNumber', required: true, placeholder: '11位手机号码' },
      { key: 'picksUp', title: '可以接孩子', widget: 'switch' },
    ],
  },
  {
    ...{ id: 4, name: '园服尺码', icon: 't-shirt', cateId: 2 },
    questions: [
      { key: 'size', title: '尺码', widget: 'radio', required: true, options: ['100', '110', '120', '130'] },
      { key: 'height', title: '身高（厘米）', widget: 'inputNumber', required: true, placeholder: '光脚测量' },
    ],
  },
  {
    ...{ id: 5, name: '安全巡查记录', icon: 'magnifying-glass-tilted-left', cateId: 3 },
    questions: [
      { key: 'place', title: '地点', widget: 'input', required: true, placeholder: '例如：大型玩具区' },
      { key: 'day', title: '巡查日期', widget: 'datePicker', required: true },
      { key: 'state', title: '情况', widget: 'radio', required: true, options: ['正常', '需要维修', '已停用'] },
      { key: 'photos', title: '现场照片', widget: 'image' },
      { key: 'note', title: '说明', widget: 'textArea', placeholder: '哪里有问题，怎么处理' },
    ],
  },
  {
    ...{ id: 6, name: '物品领用登记', icon: 'package', cateId: 3 },
    questions: [
      { key: 'thing', title: '物品', widget: 'input', required: true, placeholder: '例如：彩色卡纸' },
      { key: 'count', title: '数量', widget: 'inputNumber', required: true },
    ],
  },
];
