import { expect, it, vi } from 'vitest';
import { useAudioStore } from './useAudioStore';

const calls = vi.hoisted(() => [] as string[]);
vi.mock('#/device/soundPlayer', () => ({
  openSound: (address: string) => ({
    play: () => calls.push(`${address} plays`),
    pause: () => calls.push(`${address} pauses`),
    release: () => calls.push(`${address} ends`),
  }),
}));

it('plays one track at a time, and pauses it when play is called for it again', () => {
  const { play, stop } = useAudioStore.getState();
  const state = () => [useAudioStore.getState().track, useAudioStore.getState().isPlaying];
  play('a');
  play('a');
  expect(state()).toEqual(['a', false]);
  play('a');
  expect(state()).toEqual(['a', true]);
  play('b');
  expect(state()).toEqual(['b', true]);
  stop();
  expect(state()).toEqual(['', false]);
  expect(calls).toEqual(['a plays', 'a pauses', 'a plays', 'a ends', 'b plays', 'b ends']);
});
