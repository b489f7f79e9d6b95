import { View } from 'react-native';
import { px, readableColor, themeColors } from '#/theme';
import { Text } from './Text';

type Props = {
  text: string;
  kind?: 'primary' | 'success' | 'warning' | 'danger' | 'grey';
  /** Replaces the colours of `kind`, as "#RRGGBB". */
  color?: string;
  /** Puts the tag into an upper corner of a rounded card, with a solid background. */
  corner?: 'left' | 'right';
};

/** A short text that shows the status of something. */
export function Tag({ text, kind = 'primary', color, corner }: Props) {
  const tone: Tone = color ? { ink: readableColor(color), soft: `${color}1A` } : tones[kind];
  const { ink, soft, full = ink, onFull = '#fff' } = tone;
  return (
    <View
      style={[
        { alignSelf: 'flex-start', paddingHorizontal: px(6), borderRadius: px(4), paddingVertical: 1 },
        { backgroundColor: corner ? full : soft },
        corner && { position: 'absolute', top: 0, [corner]: 0, borderRadius: 0, paddingVertical: 2 },
        corner === 'left' && { borderBottomRightRadius: px(8), borderTopLeftRadius: px(12) },
        corner === 'right' && { borderBottomLeftRadius: px(8), borderTopRightRadius: px(12) },
      ]}
    >
      <Text variant="p4" style={{ color: corner ? onFull : ink }}>
        {text}
      </Text>
    </View>
  );
}

type Tone = { ink: string; soft: string; full?: string; onFull?: string };

const tones: Record<NonNullable<Props['kind']>, Tone> = {
  primary: {
    ink: themeColors.accentText,
    soft: themeColors.primaryColor1A,
    full: themeColors.primaryColor,
    onFull: themeColors.textColor,
  },
  success: { ink: '#08994A', soft: themeColors.successBackground },
  warning: {
    ink: '#B07500',
    soft: themeColors.warningBackground,
    full: themeColors.warningColor,
    onFull: themeColors.gray500,
  },
  danger: { ink: '#E5484D', soft: themeColors.dangerBackground },
  grey: { ink: themeColors.gray400, soft: themeColors.gray50 },
};
