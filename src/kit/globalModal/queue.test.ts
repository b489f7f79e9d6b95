import { expect, test } from 'vitest';
import { closedModal, type GlobalModalAction, globalModalReducer } from './queue';

const Component = () => null;
const show = (modalKey?: string, skipQueue?: boolean): GlobalModalAction => ({
  type: 'show',
  entry: { modalKey, skipQueue, Component },
  now: 1700000000000,
});
const hide = (modalKey: string): GlobalModalAction => ({ type: 'hide', modalKey });
const back: GlobalModalAction = { type: 'back' };
const closed: GlobalModalAction = { type: 'closed' };

test.each<[string, GlobalModalAction[], string[], boolean]>([
  ['newer entries lie on top', [show('a'), show('b')], ['a', 'b'], true],
  ['an entry without a key gets the time as its key', [show()], ['1700000000000'], true],
  ['hiding the top brings the one below back', [show('a'), show('b'), hide('b')], ['a'], true],
  ['hiding one below leaves the top', [show('a'), show('b'), hide('a')], ['b'], true],
  ['an unknown key hides nothing among several', [show('a'), show('b'), hide('x')], ['a', 'b'], true],
  ['any key hides the only entry, which fades out', [show('a'), hide('x')], ['a'], false],
  ['after the fade nothing is left', [show('a'), hide('a'), closed], [], false],
  ['hiding nothing changes nothing', [hide('a')], [], false],
  ['the back key removes the top entry', [show('a'), show('b'), back], ['a'], true],
  ['the back key closes the only entry', [show('a'), back], ['a'], false],
  ['skipQueue drops an entry under a new one', [show('a', true), show('b')], ['b'], true],
  ['a new entry during the closing fade opens the overlay again', [show('a'), hide('a'), show('b')], ['a', 'b'], true],
  ['a fade that ended too late closes nothing', [show('a'), hide('a'), show('b'), closed], ['a', 'b'], true],
  ['two entries under one key close together', [show('a'), show('a'), hide('a')], ['a', 'a'], false],
])('%s', (_, actions, keys, isOpen) => {
  const state = actions.reduce(globalModalReducer, closedModal);
  expect(state.queue.map((entry) => entry.modalKey)).toEqual(keys);
  expect(state.isOpen).toBe(isOpen);
});

test('a hidden entry stays rendered until it has faded out', () => {
  const state = [show('a'), show('b'), hide('b')].reduce(globalModalReducer, closedModal);
  const left = state.leaving[0];
  expect(left?.modalKey).toBe('b');
  expect(globalModalReducer(state, { type: 'left', id: left?.id ?? 0 }).leaving).toEqual([]);
});
