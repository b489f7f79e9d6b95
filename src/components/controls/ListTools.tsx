import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { noticeImages } from '#/assets/images/notice';
import { Pressable } from '#/kit';
import { px, themeColors } from '#/theme';

type Props = {
  /** The search field, which fills the rest of the row. */
  children: ReactNode;
  /** The name of the filter button, for screen readers. */
  filter: string;
  /** Whether a filter is on. */
  isFiltered: boolean;
  onFilter: () => void;
};

/** The row above a list: a search field, and a button that opens the filter. */
export const ListTools = ({ children, filter, isFiltered, onFilter }: Props) => (
  <View style={styles.tools}>
    <View style={{ flex: 1 }}>{children}</View>
    <Pressable aria-label={filter} hitSlop={{ top: 6, bottom: 6 }} onPress={onFilter} style={styles.button}>
      <Image source={noticeImages.filterIcon} style={[styles.icon, isFiltered && styles.active]} />
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  tools: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: px(16),
    paddingVertical: px(6),
    backgroundColor: '#fff',
  },
  button: { alignItems: 'center', justifyContent: 'center', width: px(48), height: px(40) },
  // Workaround: on an iPhone, React Native ignores a `tintColor` that a picture only gets after it has loaded, so the icon always
  // has one. Remove it when `RCTImageComponentView` also applies a later one.
  icon: { width: px(24), height: px(24), tintColor: '#6E7787' },
  active: { tintColor: themeColors.accentText },
});
