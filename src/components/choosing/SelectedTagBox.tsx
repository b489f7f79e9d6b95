import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { FlatList, Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';

type Item = { id: string | number; name: string };
type Props<T extends Item> = {
  items: readonly T[];
  /** Has to be the same function on each render, or all tags re-render. */
  onRemove: (item: T) => void;
};

/**
 * The chosen classes or people above a picker, each with a badge to remove it. The box keeps its height while it is empty, so
 * that the first tick doesn't push the rows down.
 */
export const SelectedTagBox = memo(TagBox) as typeof TagBox;

function TagBox<T extends Item>({ items, onRemove }: Props<T>) {
  return (
    <FlatList
      horizontal
      keyboardShouldPersistTaps="handled"
      data={items}
      keyExtractor={(item) => String(item.id)}
      renderItem={({ item }) => <Tag item={item} onRemove={onRemove} />}
      ListEmptyComponent={
        <Text variant="p2" color="gray300">
          暂未选择
        </Text>
      }
      windowSize={5}
      showsHorizontalScrollIndicator={false}
      style={styles.box}
      contentContainerStyle={styles.tags}
    />
  );
}

const Tag = memo(TagView) as typeof TagView;

function TagView<T extends Item>({ item, onRemove }: { item: T; onRemove: (item: T) => void }) {
  return (
    <View style={styles.place}>
      <View style={styles.tag}>
        <Text variant="p2" numberOfLines={1} style={{ color: themeColors.accentText }}>
          {item.name}
        </Text>
      </View>
      <Pressable aria-label={`移除${item.name}`} hitSlop={px(12)} onPress={() => onRemove(item)} style={styles.badge}>
        <Image source={commonImages.redDeleteIcon} style={{ width: px(16), height: px(16) }} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexGrow: 0, flexShrink: 0, height: px(60) },
  tags: { alignItems: 'center', paddingLeft: px(16) },
  // Large enough for the badge: outside its parent, a view may get no touches.
  place: { paddingTop: px(8), paddingRight: px(14) },
  tag: { padding: px(8), borderRadius: px(4), backgroundColor: themeColors.primary2001A },
  badge: { position: 'absolute', top: 0, right: px(6) },
});
