import { ScrollView, StyleSheet, View } from 'react-native';
import { openModal } from '#/kit/modal/openModal';
import { Pressable } from '#/kit/Pressable';
import { Text } from '#/kit/Text';
import { hairlineWidth, px, themeColors } from '#/theme';

type Entry = { text: string; onPress?: () => void; isDanger?: boolean };
type Menu = { title?: string; entries: readonly Entry[]; cancelText?: string };

/** Opens a menu at the bottom of the window. A tap on an entry closes the menu, then calls the entry's `onPress`. */
export function actionSheet({ title, entries, cancelText = '取消' }: Menu) {
  const choose = (entry?: Entry) => () => {
    if (modal.close()) entry?.onPress?.();
  };
  const modal = openModal({
    position: 'bottom',
    onClose: choose(),
    children: (
      <View role="menu" aria-label={title} style={styles.menu}>
        {title && (
          <Text variant="p3" color="gray300" style={styles.title}>
            {title}
          </Text>
        )}
        <ScrollView style={styles.entries}>
          {entries.map((entry, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two entries may have one text, and none moves
            <Row key={index} {...entry} isFirst={index === 0 && !title} onPress={choose(entry)} />
          ))}
        </ScrollView>
        <View style={styles.gap} />
        <Row text={cancelText} isFirst onPress={choose()} />
      </View>
    ),
  });
}

function Row({ text, isDanger, isFirst, onPress }: Entry & { isFirst: boolean }) {
  return (
    <Pressable role="menuitem" onPress={onPress} style={[styles.row, !isFirst && styles.line]}>
      <Text variant="p0" color={isDanger ? 'dangerColor' : 'gray500'}>
        {text}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  menu: { flexShrink: 1 },
  entries: { flexGrow: 0, flexShrink: 1 },
  title: { paddingVertical: px(12), paddingHorizontal: px(24), textAlign: 'center' },
  row: { minHeight: px(54), alignItems: 'center', justifyContent: 'center', paddingHorizontal: px(24) },
  line: { borderTopWidth: hairlineWidth, borderColor: themeColors.gray100 },
  gap: { height: px(8), backgroundColor: themeColors.gray50 },
});
