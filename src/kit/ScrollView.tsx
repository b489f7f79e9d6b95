import { createContext, type Ref, useContext } from 'react';
import {
  ScrollView as Scroller,
  type ScrollViewInstance,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';

/** The height of the strip that a page keeps free at its bottom, such as that of an iPhone's home indicator. */
export const BottomInset = createContext(0);

/**
 * A scroll view that fills a page extends into the strip at the page's bottom, and gets as much padding at its end, so that the
 * last row can be scrolled above the home indicator. A bar below it, such as a `BottomBar`, covers the strip with its own
 * background.
 */
export function ScrollView(props: ScrollViewProps & { ref?: Ref<ScrollViewInstance> }) {
  const { horizontal, style, contentContainerStyle } = props;
  const bottomInset = useContext(BottomInset);
  const isExtended = bottomInset > 0 && !horizontal && StyleSheet.flatten(style)?.flexGrow !== 0;
  return (
    // Scroll views inside this one don't extend further. The provider is there even if the strip has no height: otherwise React
    // would mount the scroll view again when the height becomes 0, as it does while Android's keyboard is open.
    <BottomInset value={0}>
      <Scroller
        {...props}
        {...(isExtended && {
          style: [style, { marginBottom: bottomOf('margin', style) - bottomInset }],
          contentContainerStyle: [
            contentContainerStyle,
            { paddingBottom: bottomOf('padding', contentContainerStyle) + bottomInset },
          ],
        })}
      />
    </BottomInset>
  );
}

function bottomOf(kind: 'margin' | 'padding', style: StyleProp<ViewStyle>) {
  const box = StyleSheet.flatten(style) ?? {};
  return Number(box[`${kind}Bottom`] ?? box[`${kind}Vertical`] ?? box[kind] ?? 0);
}
