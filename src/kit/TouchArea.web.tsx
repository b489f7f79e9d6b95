import { type ComponentProps, type ComponentRef, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { type GestureResponderEvent, Pressable, View } from 'react-native';

type Props = ComponentProps<typeof Pressable>;

/**
 * What a phone does and react-native-web doesn't: a button may hold an input or another button and fills its parent,
 * which a browser's <button> can't, so it is a box here that has the role; a touch in an input is no press of what
 * lies around it; `hitSlop` widens the area; what is disabled by name alone says so, and still takes its touches.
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
        if (!isInField(event)) onPress?.(event);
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
