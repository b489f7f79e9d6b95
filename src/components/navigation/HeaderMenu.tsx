import { getDefaultHeaderHeight } from '@react-navigation/elements';
import { useState } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { FoldArrow, Icon, Modal, Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';

type Props = {
  entries: readonly string[];
  /** What the page shows now. */
  chosen: string;
  /** Of the chosen entry; by default the theme's. */
  color?: string;
  /** Beside the chosen entry, in place of an arrow that turns over while the menu is open. */
  arrow?: ImageSourcePropType;
  /** Returns false to leave the menu open. */
  onChoose: (entry: string) => unknown;
};

/** Shows the chosen entry at the right of a screen's header. A tap opens a menu to choose another. */
export function HeaderMenu({ entries, chosen, color = themeColors.accentText, arrow, onChoose }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const headerHeight = getDefaultHeaderHeight(useSafeAreaFrame(), false, useSafeAreaInsets().top);
  const close = () => setIsOpen(false);
  return (
    <>
      <Pressable aria-expanded={isOpen} onPress={() => setIsOpen(true)} style={styles.button}>
        <Text variant="p2" style={{ color }}>
          {chosen}
        </Text>
        {arrow ? <Image source={arrow} style={styles.arrow} /> : <FoldArrow isOpen={isOpen} />}
      </Pressable>
      <Modal visible={isOpen} position="full" motion="drop" backdropColor="rgba(0,0,0,.15)" onClose={close}>
        <View role="menu" style={[styles.menu, { top: headerHeight - px(8) }]}>
          {entries.map((entry) => (
            <Pressable
              key={entry}
              role="menuitem"
              onPress={() => onChoose(entry) !== false && close()}
              style={styles.entry}
            >
              <Text variant="p1">{entry}</Text>
              {entry === chosen && <Icon name="check" size={px(18)} color={themeColors.accentText} />}
            </Pressable>
          ))}
        </View>
      </Modal>
    </>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: px(4), height: 44, paddingHorizontal: px(12) },
  arrow: { width: px(10), height: px(10) },
  menu: {
    position: 'absolute',
    right: px(10),
    minWidth: px(110),
    borderRadius: px(8),
    backgroundColor: '#fff',
  },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: px(50),
    paddingHorizontal: px(12),
  },
});
