import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Container } from '../../../components/Container';
import { Text, useTheme } from '../../../kit';
import { px } from '../../../theme';

/** A page of the gallery: examples under their names, on the grey ground that screens stand on. */
export function GalleryPage({ children }: { children: ReactNode }) {
  const { colors } = useTheme();
  return (
    <Container backgroundColor={colors.gray50}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        {children}
      </ScrollView>
    </Container>
  );
}

type ExampleProps = {
  name: string;
  /** For rows and bars, which bring their own margins. */
  flush?: boolean;
  children: ReactNode;
};

export function Example({ name, flush, children }: ExampleProps) {
  return (
    <View>
      <Text role="heading" variant="p3" color="gray300" style={styles.name}>
        {name}
      </Text>
      <View style={[styles.card, !flush && styles.inner]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: px(12), paddingBottom: px(24) },
  name: { paddingTop: px(16), paddingBottom: px(8), paddingHorizontal: px(4) },
  card: { borderRadius: px(12), overflow: 'hidden', backgroundColor: '#fff' },
  inner: { gap: px(12), padding: px(16) },
});
