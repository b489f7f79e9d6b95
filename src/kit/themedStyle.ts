import type { TextStyle, ViewStyle } from 'react-native';
import type { Theme } from '#/theme';

/** For each style property the theme's scale in which its value is a name. `undefined`: the value is used as it is. */
const scales = {
  ...all('spacing', ['gap', 'rowGap', 'columnGap']),
  ...all('spacing', ['margin', 'marginTop', 'marginBottom', 'marginLeft', 'marginRight']),
  ...all('spacing', ['marginHorizontal', 'marginVertical']),
  ...all('spacing', ['padding', 'paddingTop', 'paddingBottom', 'paddingLeft', 'paddingRight']),
  ...all('spacing', ['paddingHorizontal', 'paddingVertical']),
  ...all('colors', ['color', 'backgroundColor', 'borderColor']),
  ...all('borderRadii', ['borderRadius']),
  ...all('zIndices', ['zIndex']),
  ...all(undefined, ['flex', 'flexGrow', 'flexShrink', 'flexBasis', 'flexDirection', 'flexWrap']),
  ...all(undefined, ['alignItems', 'alignSelf', 'justifyContent', 'overflow', 'opacity', 'borderWidth']),
  ...all(undefined, ['width', 'height', 'minWidth', 'minHeight', 'maxWidth', 'maxHeight', 'aspectRatio']),
  ...all(undefined, ['position', 'top', 'bottom', 'left', 'right']),
  ...all(undefined, ['fontSize', 'fontWeight', 'lineHeight', 'textAlign', 'textDecorationLine']),
};

type Scales = typeof scales;
type Style = ViewStyle & TextStyle;

/** Style properties as props. Spacing, colours, corners and `zIndex` take the theme's names. */
export type ThemedProps = {
  [Name in keyof Scales]?: Scales[Name] extends keyof Theme ? keyof Theme[Scales[Name]] : Style[Name & keyof Style];
};

/** Splits a component's props into a style and the other props. */
export function themedStyle<Props extends object>(theme: Theme, props: Props) {
  const style: Record<string, unknown> = {};
  const rest: Record<string, unknown> = {};
  for (const [name, value] of Object.entries(props)) {
    if (!(name in scales)) rest[name] = value;
    else if (value !== undefined) {
      const scale: Record<string, unknown> | undefined = theme[scales[name as keyof Scales] as keyof Theme] as never;
      style[name] = scale ? scale[value] : value;
    }
  }
  return [style, rest as Omit<Props, keyof ThemedProps>] as const;
}

function all<const Scale extends keyof Theme | undefined, const Name extends string>(scale: Scale, names: Name[]) {
  return Object.fromEntries(names.map((name) => [name, scale])) as Record<Name, Scale>;
}
