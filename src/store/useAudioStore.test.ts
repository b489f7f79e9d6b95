import { expect, it, vi } from 'vitest';
import { useAudioStore } from './useAudioStore';

const heard = vi.hoisted(() => [] as string[]);
vi.mock('#/device/soundPlayer', () => ({
  openSound: (address: string) => ({
    play: () => heard.push(`${address} plays`),
    pause: () => heard.push(`${address} pauses`),
    release: () => heard.push(`${address} ends`),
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
  expect(heard).toEqual(['a plays', 'a pauses', 'a plays', 'a ends', 'b plays', 'b ends']);
});
