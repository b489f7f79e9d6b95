import { expect, test } from 'vitest';
import type { FormField, FormFields, FormValues } from './formSchema';
import { getLabel } from './getLabel';
import { summaryOf } from './summaryOf';

const options = [
  { label: '拍照', value: 'a' },
  { label: '布置', value: 2 },
];
const people = [{ name: '张老师' }, { name: '何医生' }];

test.each<[Partial<FormField> & Pick<FormField, 'widget'>, unknown, string | number | undefined]>([
  [{ widget: 'amountNumber' }, 0, 0],
  [{ widget: 'input' }, { unexpected: true }, undefined],
  [{ widget: 'image' }, [{}, {}, {}], '3张图片'],
  [{ widget: 'attachment' }, [], '-'],
  [{ widget: 'signature' }, 'https://host/sign.png', '已签名'],
  [{ widget: 'slider' }, [2, 5], '2 - 5'],
  [{ widget: 'checkboxes', props: { options } }, ['a', 'gone', 2], '拍照，，布置'],
  [{ widget: 'checkboxes', props: { options } }, ['2'], ''],
  [{ widget: 'selector' }, { name: '其他' }, '其他'],
  [{ widget: 'checkboxes', props: { options: null } }, ['a'], ''],
  [{ widget: 'switch', props: null }, true, '是'],
  [{ widget: 'switch', props: { checkedText: null, uncheckedText: '' } }, false, '否'],
  [{ widget: 'switch', props: { uncheckedText: '不参加' } }, false, '不参加'],
  [{ widget: 'address' }, [{ label: '浙江' }, { label: '杭州' }], '浙江 - 杭州'],
  [{ widget: 'radio', props: { options } }, 2, '布置'],
  [{ widget: 'picker', props: { options } }, ['gone'], '-'],
  [{ widget: 'picker' }, ['a'], undefined],
  [{ widget: 'student' }, [{ studentName: '李沐辰' }], '李沐辰'],
  [{ widget: 'teacher' }, people, '张老师，何医生'],
  [{ widget: 'class' }, null, '-'],
  [{ widget: 'map' as 'input' }, 'somewhere', '-'],
])('the field %o with the answer %o is shown as %s', (field, value, label) => {
  expect(getLabel(value, field)).toBe(label);
});

const input = (title: string, order?: number): FormField => ({ title, order, widget: 'input' });
const titles = (form: FormFields, values: FormValues) => summaryOf(form, values).map(({ title }) => title);

test('the summary shows the first two visible answers', () => {
  const form = { e: input('5', 5), a: input('1', 1), d: input('4', 4), b: input('2', 2) };
  const answers = { e: '', a: '', d: '', b: '' };
  expect(titles(form, answers)).toEqual(['1', '2']);
  expect(titles({ ...form, a: { ...form.a, 'x-hidden': true } }, answers)).toEqual(['2', '4']);
  // An answer without a field counts as one of the two.
  expect(titles(form, { ...answers, lost: '' })).toEqual(['1']);
});

test('the summary shows two answers of each group and of each card', () => {
  const properties = { a: input('甲'), b: input('乙'), c: input('丙') };
  const row = { a: '', b: '', c: '' };
  const form: FormFields = {
    group: { widget: 'group', properties },
    cards: { widget: 'cardList', items: { widget: 'card', properties } },
  };
  expect(titles(form, { group: row, cards: [row, row] })).toEqual(['甲', '乙', '甲', '乙', '甲', '乙']);
  expect(titles(form, { group: null, cards: 'unexpected' })).toEqual([]);
  expect(titles({ group: { widget: 'group', properties: null } }, { group: row })).toEqual([]);
});
