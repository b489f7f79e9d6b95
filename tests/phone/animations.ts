// Simulates the native animations: each one ends at once and tells the app so. One that repeats for ever never ends.
import type { Phone } from './phone.ts';

type Animation = { iterations: number; toValue?: number };
type End = { finished: true; value?: number };

export function nativeAnimations(phone: Phone) {
  const finish = ({ iterations, toValue }: Animation, tell: (end: End) => void) =>
    void (iterations > 0 && phone.global.setTimeout(() => tell({ finished: true, value: toValue })));

  return {
    /** On iOS. */
    NativeAnimatedTurboModule: {
      startAnimatingNode: (_id: number, _value: number, animation: Animation, tell: (end: End) => void) =>
        finish(animation, tell),
    },
    /** On Android, which gets one list: an entry with `iterations` is an animation, and its id is two places before it. */
    NativeAnimatedModule: {
      queueAndExecuteBatchedOperations(steps: (Animation | null)[]) {
        steps.forEach((step, place) => {
          if (!step?.iterations) return;
          const animationId = steps[place - 2];
          finish(step, (end) =>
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
