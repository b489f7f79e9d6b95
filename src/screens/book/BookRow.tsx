import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { bookImages } from '#/assets/images/book';
import { Picture, Text } from '#/kit';
import { hairlineWidth, px, themeColors } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';

type Props = {
  title: string;
  author: string;
  /** The address of the cover. */
  cover: string;
  titleLines?: number;
  /** Stands under the author. */
  children?: ReactNode;
  /** A button at the end of the row. */
  action?: ReactNode;
};

/** A book beside its cover. */
export const BookRow = ({ title, author, cover, titleLines = 2, children, action }: Props) => (
  <View style={styles.row}>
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
    {action}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    padding: px(16),
    borderBottomWidth: hairlineWidth,
    borderColor: themeColors.gray100,
  },
  texts: { flex: 1, alignSelf: 'stretch', gap: px(4) },
});
