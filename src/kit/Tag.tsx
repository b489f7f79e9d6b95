import { View } from 'react-native';
import { px, type Theme } from '#/theme';
import { Text } from './Text';
import { useTheme } from './useTheme';

type Props = {
  text: string;
  kind?: 'primary' | 'success' | 'warning' | 'danger' | 'grey';
  /** A colour of its own, as "#RRGGBB", in place of a kind's. */
  color?: string;
  /** White on the full colour, cut to the upper corner of a rounded card that holds it. */
  corner?: 'left' | 'right';
};

/** A word that says how something stands. */
export function Tag({ text, kind = 'primary', color, corner }: Props) {
  const { colors } = useTheme();
  const tone = color ? { text: color, soft: `${color}1A`, full: color, onFull: '#fff' } : tones(colors)[kind];
  return (
    <View
      style={[
        { alignSelf: 'flex-start', paddingHorizontal: px(6), borderRadius: px(4), paddingVertical: 1 },
        { backgroundColor: corner ? tone.full : tone.soft },
        corner && { position: 'absolute', top: 0, [corner]: 0, borderRadius: 0, paddingVertical: 2 },
        corner === 'left' && { borderBottomRightRadius: px(8), borderTopLeftRadius: px(12) },
        corner === 'right' && { borderBottomLeftRadius: px(8), borderTopRightRadius: px(12) },
      ]}
    >
      <Text variant="p4" style={{ color: corner ? tone.onFull : tone.text }}>
        {text}
      </Text>
    </View>
  );
}

const tones = (colors: Theme['colors']) => ({
  primary: {
    text: colors.accentText,
    soft: colors.primaryColor1A,
    full: colors.primaryColor,
    onFull: colors.textColor,
  },
  success: { text: '#08994A', soft: colors.successBackground, full: colors.successColor, onFull: '#fff' },
  warning: { text: '#B07500', soft: colors.warningBackground, full: colors.warningColor, onFull: '#fff' },
  danger: { text: '#E5484D', soft: colors.dangerBackground, full: colors.dangerColor, onFull: '#fff' },
  grey: { text: colors.gray400, soft: colors.gray50, full: colors.gray300, onFull: '#fff' },
});
