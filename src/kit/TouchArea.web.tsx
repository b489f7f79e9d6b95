import { type ComponentProps, type ComponentRef, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { type GestureResponderEvent, Pressable, View } from 'react-native';

type Props = ComponentProps<typeof Pressable>;

/**
 * Workaround: the `Pressable` of react-native-web lacks what phones do. Remove it when it has all of this:
 * - A button may contain an input or another button, and fills its parent. A <button> can't, so this is a <div> with a role.
 * - A tap in an input doesn't press the button around it.
 * - What takes no touches isn't pressed. Firefox sends the click after a drag by mouse to where the drag began, whatever that is.
 * - `hitSlop` enlarges the area.
 * - With `aria-disabled` alone, screen readers call it disabled, but it still takes its touches.
 */
export function TouchArea({ ref, role, hitSlop, onPress, children, ...props }: Props) {
  const box = useRef<ComponentRef<typeof View>>(null);
  useImperativeHandle(ref, () => box.current as ComponentRef<typeof View>);
  const { 'aria-disabled': isDisabled } = props;
  useLayoutEffect(() => {
    const element = box.current as unknown as HTMLElement;
    if (role === 'button') element.setAttribute('role', role);
    if (isDisabled !== undefined) element.setAttribute('aria-disabled', String(isDisabled));
    // A quick second tap would select the text, and the press would be lost.
    element.style.userSelect = 'none';
  }, [role, isDisabled]);
  const slop = typeof hitSlop === 'number' ? { top: hitSlop, left: hitSlop, right: hitSlop, bottom: hitSlop } : hitSlop;

  return (
    <Pressable
      {...props}
      ref={box}
      role={role === 'button' ? undefined : role}
      onPress={(event) => {
        if (!isInField(event) && takesTouches(event)) onPress?.(event);
      }}
    >
      {(state) => (
        <>
          {slop && (
            <View
              style={{
                position: 'absolute',
                top: -(slop.top ?? 0),
                left: -(slop.left ?? 0),
                right: -(slop.right ?? 0),
                bottom: -(slop.bottom ?? 0),
              }}
            />
          )}
          {typeof children === 'function' ? children(state) : children}
        </>
      )}
    </Pressable>
  );
}

function isInField(event: GestureResponderEvent) {
  return (event.target as unknown as Element).matches('input:not([readonly]), textarea:not([readonly])');
}

const takesTouches = ({ target }: GestureResponderEvent) =>
  getComputedStyle(target as unknown as Element).pointerEvents !== 'none';
