import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

type Props = {
  /** Two or more, evenly spread. */
  colors: readonly string[];
  direction?: 'diagonal' | 'down' | 'right';
};

/** Fills its parent, behind what follows it there. */
export function Gradient({ colors, direction = 'diagonal' }: Props) {
  const id = useId();
  return (
    // On a phone "100%" leaves out the parent's padding: this one has none.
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

/** Colours at equal distances, for any gradient of a drawing. */
export function gradientStops(colors: readonly string[]) {
  return colors.map((color, index) => {
    const offset = `${(index * 100) / Math.max(colors.length - 1, 1)}%`;
    // A phone takes no notice of an opacity within the colour.
    const [, solid, opacity] = /^rgba\((.*),(.*)\)$/.exec(color) ?? [];
    return <Stop key={offset} offset={offset} stopColor={solid ? `rgb(${solid})` : color} stopOpacity={opacity} />;
  });
}
