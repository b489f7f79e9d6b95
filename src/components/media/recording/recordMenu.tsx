import { StyleSheet, View } from 'react-native';
import { openModal, Pressable, Text } from '#/kit';
import { px, readableColor, themeColors } from '#/theme';

const kinds = {
  danger: { backgroundColor: readableColor(themeColors.dangerColor), color: '#fff' },
  warning: { backgroundColor: themeColors.warningBackground, color: themeColors.warningText },
  default: { backgroundColor: '#F3F4F6', color: '#4B5563' },
};

type Entry = { text: string; kind: keyof typeof kinds; onPress?: () => void };

/** Opens a menu of coloured buttons, for what the owner of a recorded event can do with it. */
export function recordMenu(entries: readonly Entry[]) {
  const choose = (entry?: Entry) => () => {
    if (modal.close()) entry?.onPress?.();
  };
  const modal = openModal({
    position: 'bottom',
    onClose: choose(),
    children: (
      // "box-none": a tap between the buttons closes the menu, as one beside it does.
      <View role="menu" pointerEvents="box-none" style={styles.menu}>
        {[...entries, { text: '关闭', kind: 'default' } as const].map((entry) => {
          const { backgroundColor, color } = kinds[entry.kind];
          return (
            <Pressable
              key={entry.text}
              role="menuitem"
              onPress={choose(entry)}
              style={[styles.button, { backgroundColor }]}
            >
              <Text variant="p0" style={{ color }}>
                {entry.text}
              </Text>
            </Pressable>
          );
        })}
      </View>
    ),
  });
}

const styles = StyleSheet.create({
  menu: { gap: px(12), padding: px(16) },
  button: { minHeight: px(44), alignItems: 'center', justifyContent: 'center', borderRadius: px(8) },
});
