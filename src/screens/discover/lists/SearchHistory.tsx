import { StyleSheet, View } from 'react-native';
import { Chip, Chips, Icon, Pressable, ScrollView, Text } from '#/kit';
import { discoverStorage } from '#/store/discoverStorage';
import { px, themeColors } from '#/theme';

/** The latest search words on this phone; a tap searches again. */
export function SearchHistory({ onPress }: { onPress: (keyword: string) => void }) {
  const { searchHistoryList, clearHistoryData } = discoverStorage();
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <View style={styles.head}>
        <Icon name="clock-counter-clockwise" size={px(16)} color={themeColors.gray300} />
        <Text role="heading" variant="h3" style={styles.title}>
          最近搜索
        </Text>
        {searchHistoryList.length > 0 && (
          <Pressable hitSlop={13} onPress={clearHistoryData}>
            <Text variant="p3" color="gray300">
              清除记录
            </Text>
          </Pressable>
        )}
      </View>
      <Chips>
        {searchHistoryList.map((keyword) => (
          <Chip key={keyword} text={keyword} onPress={() => onPress(keyword)} />
        ))}
      </Chips>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: px(16), gap: px(12) },
  head: { flexDirection: 'row', alignItems: 'center', gap: px(6) },
  title: { flex: 1 },
});
