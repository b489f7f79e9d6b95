import { type ComponentRef, type ReactNode, useRef, useState } from 'react';
import { Keyboard, type StyleProp, View, type ViewStyle } from 'react-native';
import { Pressable } from '#/kit';
import { LocationModal } from './LocationModal';
import type { Frame } from './placeOf';

type Props<Entry> = {
  menuList: readonly Entry[];
  /** The name of the entry that is chosen. */
  content: string;
  onPress: (entry: Entry) => void;
  /** Aligns the list with the right edge of the window, for an anchor that is there. */
  isAtRight?: boolean;
  /** The menu's name for screen readers, which read it before the chosen entry. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A tap on its children opens a list below or above them. */
export function LocationIndex<Entry extends { name: string }>({
  menuList,
  content,
  onPress,
  isAtRight,
  label = '',
  style,
  children,
}: Props<Entry>) {
  const anchor = useRef<ComponentRef<typeof View>>(null);
  const [frame, setFrame] = useState<Frame>();
  const open = () => {
    Keyboard.dismiss();
    anchor.current?.measureInWindow((left, top, _width, height) => setFrame({ left, top, height }));
  };
  return (
    <View ref={anchor} collapsable={false} style={style}>
      <Pressable aria-label={`${label}${content}`} activeOpacity={0.7} hitSlop={{ top: 6, bottom: 6 }} onPress={open}>
        {children}
      </Pressable>
      <LocationModal
        frame={frame}
        isAtRight={isAtRight}
        menuList={menuList}
        content={content}
        onMenuItemClick={onPress}
        onClose={() => setFrame(undefined)}
      />
    </View>
  );
}
