import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Pressable, Text, useKeyboardIsOpen } from '#/kit';
import { px, themeColors } from '#/theme';

type Props = {
  tabs: readonly {
    name: string;
    label: string;
    icon: (state: { isFocused: boolean; size: number }) => ReactNode;
  }[];
  current?: string;
  /** Of the current tab's label; by default the theme's. */
  color?: string;
  onPress: (name: string) => void;
};

/** The tab bar at the bottom of a feature. It is hidden while the keyboard is open. */
export function TabsBar({ tabs, current, color = themeColors.accentText, onPress }: Props) {
  const { bottom } = useSafeAreaInsets();
  if (useKeyboardIsOpen()) return null;
  return (
    <View role="tablist" style={[styles.bar, { paddingBottom: bottom }]}>
      {tabs.map(({ name, label, icon }) => {
        const isFocused = name === current;
        return (
          <Pressable
            key={name}
            role="tab"
            aria-label={label}
            aria-selected={isFocused}
            activeOpacity={1}
            onPress={() => onPress(name)}
            style={styles.tab}
          >
            <View>{icon({ isFocused, size: px(24) })}</View>
            <Text numberOfLines={1} fontSize={12} style={{ color: isFocused ? color : themeColors.gray400 }}>
              {label}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: '#fff' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 3, height: 54 },
});
