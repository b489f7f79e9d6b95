/*
 * Lists the built-in templates from which approvals can be started. The template route offers them
 * by category, the designer page fills its form from one, and creating a model takes over its icon
 * and category. The seeds build their models from the same entries.
 */
import type { Question } from '../form/schema.ts';

/** A template from which a model can be started. Its category is also the group in which the model is listed. */
export type Template = { id: number; name: string; icon: string; category: string; questions: Question[] };

/**
 * Categories are shown in the order of their first entry here: 财务, 后勤, 人事. Ids 1 to 4 each have a
 * seed, whose model takes the same id; 5 is offered as a template only. Question keys are also the
 * keys of the seeded answers, so renaming one means changing the seed as well.
 */
export const templates: Template[] = [
  {
    ...{ id: 1, name: '采购申请', icon: 'shopping-cart', category: '财务' },
    questions: [
      { key: 'what', title: '采购物品', widget: 'input', required: true, placeholder: '例如：户外玩具' },
      { key: 'amount', title: '预计金额', widget: 'amountNumber', required: true, placeholder: '单位：元' },
      { key: 'day', title: '需要日期', widget: 'datePicker', required: true },
      { key: 'quotation', title: '报价单', widget: 'attachment' },
      { key: 'reason', title: '用途说明', widget: 'textArea', placeholder: '给哪个班用，怎么用' },
    ],
  },
  {
    ...{ id: 2, name: '费用报销', icon: 'receipt', category: '财务' },
    questions: [
      {
        key: 'kind',
        title: '费用类型',
        widget: 'radio',
        required: true,
        options: ['教学材料', '交通', '餐饮', '其他'],
      },
      { key: 'amount', title: '报销金额', widget: 'amountNumber', required: true, placeholder: '单位：元' },
      { key: 'receipts', title: '发票照片', widget: 'image', required: true },
    ],
  },
  {
    ...{ id: 3, name: '设备报修', icon: 'wrench', category: '后勤' },
    questions: [
      { key: 'what', title: '报修设备', widget: 'input', required: true, placeholder: '例如：空调' },
      { key: 'place', title: '所在位置', widget: 'input', required: true, placeholder: '例如：小一班教室' },
      { key: 'photos', title: '故障照片', widget: 'image' },
      { key: 'isUrgent', title: '是否紧急', widget: 'switch' },
    ],
  },
  {
    ...{ id: 4, name: '场地使用', icon: 'school', category: '后勤' },
    questions: [
      { key: 'place', title: '场地', widget: 'radio', required: true, options: ['多功能厅', '操场', '美工室'] },
      { key: 'day', title: '使用日期', widget: 'datePicker', required: true },
      { key: 'reason', title: '活动内容', widget: 'textArea', required: true },
    ],
  },
  {
    ...{ id: 5, name: '外出培训', icon: 'graduation-cap', category: '人事' },
    questions: [
      { key: 'what', title: '培训名称', widget: 'input', required: true },
      { key: 'day', title: '培训日期', widget: 'datePicker', required: true },
      { key: 'mobile', title: '外出联系电话', widget: 'phoneNumber' },
    ],
  },
];
