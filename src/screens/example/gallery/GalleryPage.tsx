import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container } from '#/components/page/Container';
import { KeyboardScrollView, ListSection } from '#/kit';
import { px, themeColors } from '#/theme';

/** A page of the gallery, with the grey background of most screens. */
export function GalleryPage({ children }: { children: ReactNode }) {
  return (
    <Container backgroundColor={themeColors.gray50}>
      <KeyboardScrollView contentContainerStyle={{ paddingBottom: px(24) }}>{children}</KeyboardScrollView>
    </Container>
  );
}

type ExampleProps = {
  name: string;
  /** No padding, for content that fills the card to its edges. */
  flush?: boolean;
  children: ReactNode;
};

/** Examples of a control, with a title. Rows don't need it: put them directly in a `ListSection`. */
export function Example({ name, flush = false, children }: ExampleProps) {
  return <ListSection title={name}>{flush ? children : <View style={styles.inside}>{children}</View>}</ListSection>;
}

const styles = StyleSheet.create({ inside: { gap: px(12), padding: px(16) } });
