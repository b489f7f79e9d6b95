import { createContext, type Ref, useContext } from 'react';
import {
  ScrollView as Scroller,
  type ScrollViewInstance,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';

/** How high the strip is that a page keeps clear at its foot, such as that of an iPhone's home indicator. */
export const FootStrip = createContext(0);

/**
 * One that fills a page goes on through the strip at its foot, and has as much room at its end: the last row can be pulled above
 * the home indicator. What stands below it on the page, such as a `BottomBar`, lies over that part: it has a ground of its own.
 */
export function ScrollView(props: ScrollViewProps & { ref?: Ref<ScrollViewInstance> }) {
  const { horizontal, style, contentContainerStyle } = props;
  const strip = useContext(FootStrip);
  const reaches = strip > 0 && !horizontal && StyleSheet.flatten(style)?.flexGrow !== 0;
  return (
    // What scrolls in it ends there. Never left out: the scroller would be a new one when the strip goes, as it does while
    // Android's keyboard is open.
    <FootStrip value={0}>
      <Scroller
        {...props}
        {...(reaches && {
          style: [style, { marginBottom: below('margin', style) - strip }],
          contentContainerStyle: [
            contentContainerStyle,
            { paddingBottom: below('padding', contentContainerStyle) + strip },
          ],
        })}
      />
    </FootStrip>
  );
}

function below(kind: 'margin' | 'padding', style: StyleProp<ViewStyle>) {
  const box = StyleSheet.flatten(style) ?? {};
  return Number(box[`${kind}Bottom`] ?? box[`${kind}Vertical`] ?? box[kind] ?? 0);
}
