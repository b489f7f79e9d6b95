import { Image, StyleSheet, View } from 'react-native';
import { commBookImages } from '#/assets/images/commBook';
import { Pressable } from '#/kit';
import { BookCover } from '#/screens/commBook/BookCover';
import type { ChildPeriodEntry } from '#/screens/commBook/requests/periods';
import { deviceWidth, px } from '#/theme';

type Props = { periods: ChildPeriodEntry[]; onOpen: (period: ChildPeriodEntry) => void };

/** Two shelves with two books each; a missing book leaves its place empty. */
export const Shelves = ({ periods, onOpen }: Props) => (
  <View style={styles.page}>
    {[0, 2].map((first) => (
      <View key={first}>
        <View style={styles.books}>
          {periods.slice(first, first + 2).map((period, index) => (
            <Pressable key={period.period_id} aria-label={period.name} onPress={() => onOpen(period)}>
              <BookCover index={first + index} width={WIDTH} title={period.name} />
            </Pressable>
          ))}
        </View>
        <Image source={commBookImages.table} resizeMode="stretch" style={styles.board} />
      </View>
    ))}
  </View>
);

const WIDTH = deviceWidth * 0.34;

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'space-evenly' },
  books: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: deviceWidth * 0.1,
    height: (WIDTH * 4) / 3,
    paddingHorizontal: deviceWidth * 0.11,
  },
  board: { width: '100%', height: px(26) },
});
