import { StyleSheet, View } from 'react-native';
import { Icon, Pressable, ScrollView, Text } from '#/kit';
import { colourOf } from '#/screens/recipe/sections';
import { px, readableColor } from '#/theme';
import { keysOf } from '#/utils/keysOf';

type Props = { names: readonly string[]; onRemove: (index: number) => void };

/** The items chosen so far, each with a button to remove it. */
export function TagList({ names, onRemove }: Props) {
  if (names.length === 0) return null;
  const keys = keysOf(names);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.line}
      contentContainerStyle={styles.tags}
    >
      <Text variant="p2" style={styles.label}>
        已添加：
      </Text>
      {names.map((name, index) => {
        const color = readableColor(colourOf(index));
        return (
          <View key={keys[index]} style={styles.tagBox}>
            <View style={[styles.tag, { borderColor: color }]}>
              <Text variant="p2" numberOfLines={1} style={{ color }}>
                {name}
              </Text>
            </View>
            <Pressable
              aria-label={`移除${name}`}
              hitSlop={px(12)}
              onPress={() => onRemove(index)}
              style={[styles.badge, { backgroundColor: color }]}
            >
              <Icon name="x" size={px(10)} color="#fff" />
            </Pressable>
          </View>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  line: { flexGrow: 0, flexShrink: 0 },
  tags: { alignItems: 'center', paddingHorizontal: px(16), paddingTop: px(4), paddingBottom: px(8) },
  label: { paddingTop: px(8) }, // level with the tags
  // Large enough for the badge too: touches outside the box of a view's parent can get lost.
  tagBox: { paddingTop: px(8), paddingRight: px(14) },
  tag: { maxWidth: px(180), paddingVertical: px(5), paddingHorizontal: px(10), borderWidth: 1, borderRadius: px(4) },
  badge: {
    position: 'absolute',
    top: 0,
    right: px(6),
    width: px(16),
    height: px(16),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px(8),
  },
});
