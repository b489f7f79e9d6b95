import { View } from 'react-native';
import { px, themeColors } from '#/theme';
import { Text } from './Text';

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
  const tone = color ? { text: color, soft: `${color}1A`, full: color, onFull: '#fff' } : tones[kind];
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

const tones = {
  primary: {
    text: themeColors.accentText,
    soft: themeColors.primaryColor1A,
    full: themeColors.primaryColor,
    onFull: themeColors.textColor,
  },
  success: { text: '#08994A', soft: themeColors.successBackground, full: themeColors.successColor, onFull: '#fff' },
  warning: { text: '#B07500', soft: themeColors.warningBackground, full: themeColors.warningColor, onFull: '#fff' },
  danger: { text: '#E5484D', soft: themeColors.dangerBackground, full: themeColors.dangerColor, onFull: '#fff' },
  grey: { text: themeColors.gray400, soft: themeColors.gray50, full: themeColors.gray300, onFull: '#fff' },
};
