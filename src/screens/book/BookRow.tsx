/*
 * Lays out a book as a row: the cover, then title, author and extra content, then an optional
 * action. The part with the book reacts to taps only if `onPress` is given. The action sits beside
 * that part and not inside it, so pressing a button there does not also open the book.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { bookImages } from '#/assets/images/book';
import { Picture, Pressable, Text } from '#/kit';
import { hairlineWidth, px, themeColors } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';

type Props = {
  title: string;
  author: string;
  /** The URL of the cover. */
  cover: string;
  /**
   * 2 if left out; the author gets one line in any case.
   */
  titleLines?: number;
  /** Shown below the author. */
  children?: ReactNode;
  /** A button at the end of the row. */
  action?: ReactNode;
  /** Called when the book is tapped. */
  onPress?: () => void;
};

/** A row with the cover, title and author of a book. */
export const BookRow = ({ title, author, cover, titleLines = 2, children, action, onPress }: Props) => {
  // Built once, since the tappable and the plain version wrap the same content.
  const book = (
    <>
      <Picture
        uri={imageThumbnail(cover, 200, 200)}
        fallback={bookImages.defaultCover}
        width={px(84)}
        height={px(84)}
        radius={px(6)}
      />
      <View style={styles.texts}>
        <Text variant="h2" numberOfLines={titleLines}>
          {title}
        </Text>
        <Text variant="p3" color="gray300" numberOfLines={1}>
          {author}
        </Text>
        {children}
      </View>
    </>
  );
  return (
    <View style={styles.row}>
      {onPress ? (
        <Pressable onPress={onPress} style={styles.book}>
          {book}
        </Pressable>
      ) : (
        <View style={styles.book}>{book}</View>
      )}
      {action && <View style={styles.action}>{action}</View>}
    </View>
  );
};

/**
 * The action moves 4 to the left into the book's padding of 16, which leaves 12, the same as the
 * gap between cover and text.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: hairlineWidth,
    borderColor: themeColors.gray100,
  },
  book: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: px(12), padding: px(16) },
  action: { alignSelf: 'stretch', justifyContent: 'center', marginLeft: -px(4), marginRight: px(16) },
  texts: { flex: 1, alignSelf: 'stretch', gap: px(4) },
});
