/*
 * Puts a name search and, where there is something to filter by, a button with its filter sheet in
 * one row. The search text and the filter values come from the caller, and the bar holds only
 * whether the sheet is open. Values pass through to `SelectFilter` unchanged, and a confirmed
 * selection goes straight to the caller's `confirmHandel`.
 */
import { type ComponentProps, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { attendanceImages } from '#/assets/images/attendance';
import { SearchBarComponent } from '#/components/controls/SearchBar';
import type { SearchText } from '#/components/controls/useSearchText';
import { Pressable, Text } from '#/kit';
import { px } from '#/theme';
import { SelectFilter } from './SelectFilter';

type Sheet = ComponentProps<typeof SelectFilter>;

/**
 * The bar supplies `isVisible` and `cancelHandel` itself, so callers can't pass them.
 * `confirmHandel` is removed too, to be declared again as optional.
 */
type Props = Omit<Sheet, 'isVisible' | 'cancelHandel' | 'confirmHandel'> & {
  /** Leave it out if there is nothing to filter by: there is no filter button then. */
  confirmHandel?: Sheet['confirmHandel'];
  /** The text of the filter button. */
  title?: string;
  /**
   * Typing goes to `search.type` and submitting to `search.submit`; the field shows whatever
   * `search.text` then holds.
   */
  search: SearchText;
};

/** The bar above an attendance list: searches by name, and opens the sheet with the filters. */
export function FilterBar({ search, title = '筛选', confirmHandel, ...filter }: Props) {
  // Nothing here closes the sheet on confirming: `SelectFilter` calls `cancelHandel` after
  // `confirmHandel`, and that sets this back to false.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.bar}>
      <SearchBarComponent
        placeholder="按姓名搜索"
        cancelTitle="取消"
        value={search.text}
        onChangeText={search.type}
        onSubmitEditing={search.submit}
        containerStyle={styles.search}
      />
      {confirmHandel && (
        <>
          <Pressable hitSlop={8} onPress={() => setIsOpen(true)} style={styles.button}>
            <Image source={attendanceImages.filterIcon} style={styles.icon} />
            <Text variant="p2" color="gray400">
              {title}
            </Text>
          </Pressable>
          <SelectFilter
            {...filter}
            isVisible={isOpen}
            confirmHandel={confirmHandel}
            cancelHandel={() => setIsOpen(false)}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    paddingVertical: px(8),
    paddingHorizontal: px(16),
    backgroundColor: '#fff',
  },
  search: { flex: 1 },
  button: { flexDirection: 'row', alignItems: 'center', gap: px(4), height: px(36) },
  icon: { width: px(16), height: px(16) },
});
