// The animations that native code plays: each ends at once, and the app hears of it. One that is repeated for ever goes on.
import type { Phone } from './phone.ts';

type Animation = { iterations: number; toValue?: number };
type End = { finished: true; value?: number };

export function nativeAnimations(phone: Phone) {
  const play = ({ iterations, toValue }: Animation, tell: (end: End) => void) =>
    void (iterations > 0 && phone.global.setTimeout(() => tell({ finished: true, value: toValue })));

  return {
    /** An iPhone's. */
    NativeAnimatedTurboModule: {
      startAnimatingNode: (_id: number, _value: number, animation: Animation, tell: (end: End) => void) =>
        play(animation, tell),
    },
    /** An Android's. It is told everything in one list: what has `iterations` is an animation, two places behind its number. */
    NativeAnimatedModule: {
      queueAndExecuteBatchedOperations(steps: (Animation | null)[]) {
        steps.forEach((step, place) => {
          if (!step?.iterations) return;
          const animationId = steps[place - 2];
          play(step, (end) =>
            phone.global.__rctDeviceEventEmitter.emit('onNativeAnimatedModuleAnimationFinished', {
              animationId,
              ...end,
            }),
          );
        });
      },
    },
  };
}
