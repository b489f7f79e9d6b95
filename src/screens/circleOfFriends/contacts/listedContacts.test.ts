/*
 * Checks filtering, grouping and section order together on one small, unsorted contact list.
 */
import { expect, test } from 'vitest';
import { listedContacts } from './listedContacts';

test('contacts are grouped by first letter, without those that lack a name or, under A to Z, a number', () => {
  const phone = [{ number: '13700000001' }];
  const contacts = [
    { name: '110报警', phone: [] },
    { name: '张三', phone },
    { name: '', phone },
    { name: 'anna', phone },
    { name: '赵六', phone: [] },
  ];
  // 110报警 stays without a number because it falls under "$"; 赵六 falls under Z and is dropped.
  expect(listedContacts(contacts).map(({ title, data }) => [title, ...data.map(({ name }) => name)])).toEqual([
    ['A', 'anna'],
    ['Z', '张三'],
    ['$', '110报警'],
  ]);
});
