import { Image, ScrollView } from 'react-native';
import { commonImages } from '../../assets/images/common';
import { Box, Pressable, Text } from '../../kit';
import { px, themeColors } from '../../theme';

type Item = { id: string | number; name: string };
type Props<T extends Item> = { items: T[]; onRemove: (item: T) => void };

/** The chosen classes or people above a picker, each with a badge that takes it back. */
export function SelectedTagBox<T extends Item>({ items, onRemove }: Props<T>) {
  if (items.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={{ padding: px(16), gap: px(14) }}
    >
      {items.map((item) => (
        <Box key={item.id}>
          <Box borderRadius="x1" style={{ backgroundColor: themeColors.primary2001A, padding: px(8) }}>
            <Text variant="p2" style={{ color: themeColors.primary200 }}>
              {item.name}
            </Text>
          </Box>
          <Pressable
            accessibilityLabel={`移除${item.name}`}
            hitSlop={px(12)}
            onPress={() => onRemove(item)}
            style={{ position: 'absolute', top: -px(8), right: -px(8) }}
          >
            <Image source={commonImages.redDeleteIcon} style={{ width: px(16), height: px(16) }} />
          </Pressable>
        </Box>
      ))}
    </ScrollView>
  );
}
