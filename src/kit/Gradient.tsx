import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

type Props = {
  /** Two or more, evenly spread. */
  colors: readonly string[];
  direction?: 'diagonal' | 'down' | 'right';
};

/** Fills its parent, behind the siblings that follow it. */
export function Gradient({ colors, direction = 'diagonal' }: Props) {
  const id = useId();
  return (
    // Workaround: in React Native "100%" is the parent's size without its padding, so the picture gets a parent without padding.
    // Remove it when React Native no longer sets Yoga's `AbsolutePercentAgainstInnerSize`.
    <View aria-hidden style={StyleSheet.absoluteFill}>
      <Svg width="100%" height="100%">
        <Defs>
          <LinearGradient
            id={id}
            x1="0"
            y1="0"
            x2={direction === 'down' ? '0' : '1'}
            y2={direction === 'right' ? '0' : '1'}
          >
            {gradientStops(colors)}
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}

/** Colours at equal distances, for any SVG gradient. */
export function gradientStops(colors: readonly string[]) {
  return colors.map((color, index) => {
    const offset = `${(index * 100) / Math.max(colors.length - 1, 1)}%`;
    // Workaround: on phones, react-native-svg ignores the opacity in a `stopColor`. Remove it when its `extractGradient` keeps it.
    const [, solid, opacity] = /^rgba\((.*),(.*)\)$/.exec(color) ?? [];
    return <Stop key={offset} offset={offset} stopColor={solid ? `rgb(${solid})` : color} stopOpacity={opacity} />;
  });
}
