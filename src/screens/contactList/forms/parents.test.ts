import { expect, it } from 'vitest';
import { freeRelations } from '#/screens/contactList/fields/relations';
import { relationArray } from '#/utils/codeTables';
import { acceptedOf, addParentRow } from './parents';

it('gives each new relative the first relation that nobody has', () => {
  const rows = addParentRow(addParentRow([], [1, '2']), [1, '2']);
  expect(rows).toMatchObject([
    { cid: 1, relation: '3', isFirst: 1 },
    { cid: 2, relation: '4', isFirst: 0 },
  ]);
  const all = relationArray.map(({ value }) => value);
  expect(freeRelations([], all)).toEqual([]);
  expect(addParentRow([], all)).toMatchObject([{ relation: '' }]);
});

it('tells which relatives were saved when the platform has refused some of them', () => {
  const draft = { name: '', relation: '1', reCode: '86' as const, isFirst: 0 };
  const rows = ['1', '2', '2', '3'].map((mobile, index) => ({ ...draft, mobile, cid: index + 1 }));
  const accepted = (...refused: string[]) => {
    const failList = refused.map((mobile) => ({ mobile }));
    return acceptedOf(rows, failList).map(({ cid }) => cid);
  };
  expect(accepted('3')).toEqual([1, 2, 3]);
  expect(accepted('2', '3')).toEqual([1, 2]);
  expect(accepted('2', '2')).toEqual([1, 4]);
});
