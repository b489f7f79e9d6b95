import { useHeaderHeight } from '@react-navigation/elements';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderImage } from '#/components/page/HeaderImage';
import { Text } from '#/kit';
import { Cover } from '#/screens/babyTask/Cover';
import { linesFor, px, unitWidth } from '#/theme';
import { defaultBackground } from '#/utils/build';

type Props = { background?: string; cover?: string; title: string; children: ReactNode };

/** The top of a task's or a template's page: title, `children` and cover, on a picture that begins under the header. */
export function TaskHead({ background, cover, title, children }: Props) {
  const paddingTop = useHeaderHeight() - useSafeAreaInsets().top; // the picture itself leaves room for the notch
  return (
    <HeaderImage image={background || defaultBackground} height="auto" style={styles.picture}>
      <View style={[styles.content, { paddingTop }]}>
        <View style={styles.texts}>
          <Text fontSize={20} fontWeight="bold" numberOfLines={linesFor(1)}>
            {title}
          </Text>
          {children}
        </View>
        <Cover uri={cover} size={150} />
      </View>
    </HeaderImage>
  );
}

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
