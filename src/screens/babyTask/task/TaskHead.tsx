import { useHeaderHeight } from '@react-navigation/elements';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderImage } from '#/components/page/HeaderImage';
import { Picture, Text } from '#/kit';
import { defaultBackground, defaultCover } from '#/screens/babyTask/defaultPictures';
import { px, unitWidth } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';

type Props = { background?: string; cover?: string; title: string; children: ReactNode };

/** The title of a task or a template, what else is said there, and its cover, on a picture that begins under the header. */
export function TaskHead({ background, cover, title, children }: Props) {
  const paddingTop = useHeaderHeight() - useSafeAreaInsets().top; // the picture itself leaves room for the notch
  return (
    <HeaderImage image={background || defaultBackground} height="auto" style={styles.picture}>
      <View style={[styles.content, { paddingTop }]}>
        <View style={styles.texts}>
          <Text fontSize={20} fontWeight="bold" numberOfLines={1}>
            {title}
          </Text>
          {children}
        </View>
        <Picture
          uri={imageThumbnail(cover, 300, 300) || defaultCover}
          width={COVER}
          height={COVER}
          radius={10 * unitWidth}
        />
      </View>
    </HeaderImage>
  );
}

const COVER = 150 * unitWidth;

const styles = StyleSheet.create({
  picture: { marginTop: 0 },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    paddingBottom: 30 * unitWidth,
    paddingHorizontal: 30 * unitWidth,
  },
  texts: { flex: 1, gap: px(6) },
});
