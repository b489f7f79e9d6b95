import { StyleSheet } from 'react-native';
import { Modal, Pressable, ScrollView, Text } from '#/kit';
import { hairlineWidth, px, readableColor, themeColors } from '#/theme';
import { type Frame, placeOf } from './placeOf';

type Props<Entry> = {
  /** The anchor's position; undefined while the list is closed. */
  frame?: Frame;
  isAtRight?: boolean;
  menuList: readonly Entry[];
  content: string;
  onMenuItemClick: (entry: Entry) => void;
  onClose: () => void;
};

/** The list of a drop-down: below its anchor, or above it if the anchor is in the lower half of the window. */
export function LocationModal<Entry extends { name: string }>({
  frame,
  isAtRight,
  menuList,
  content,
  onMenuItemClick,
  onClose,
}: Props<Entry>) {
  return (
    <Modal visible={frame !== undefined} position="full" onClose={onClose}>
      <ScrollView role="menu" style={[styles.box, frame && placeOf(frame, isAtRight)]}>
        {menuList.map((entry, index) => (
          <Pressable
            key={entry.name}
            role="menuitem"
            onPress={() => {
              onClose();
              onMenuItemClick(entry);
            }}
            style={[styles.row, index > 0 && styles.line]}
          >
            <Text variant="p2" style={{ color: readableColor(entry.name === content ? '#17C5A6' : '#868686') }}>
              {entry.name}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  box: { position: 'absolute', minWidth: px(120), borderRadius: 3, backgroundColor: '#fff' },
  row: { minHeight: px(44), justifyContent: 'center', paddingHorizontal: px(16) },
  line: { borderTopWidth: hairlineWidth, borderColor: themeColors.gray100 },
});
