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
  const tone: Tone = color ? { textColor: readableColor(color), lightColor: `${color}1A` } : tones[kind];
  const { textColor, lightColor, solidColor = textColor, textOnSolid = '#fff' } = tone;
  return (
    <View
      style={[
        { alignSelf: 'flex-start', paddingHorizontal: px(6), borderRadius: px(4), paddingVertical: 1 },
        { backgroundColor: corner ? solidColor : lightColor },
        corner && { position: 'absolute', top: 0, [corner]: 0, borderRadius: 0, paddingVertical: 2 },
        corner === 'left' && { borderBottomRightRadius: px(8), borderTopLeftRadius: px(12) },
        corner === 'right' && { borderBottomLeftRadius: px(8), borderTopRightRadius: px(12) },
      ]}
    >
      <Text variant="p4" style={{ color: corner ? textOnSolid : textColor }}>
        {text}
      </Text>
    </View>
  );
}

type Tone = { textColor: string; lightColor: string; solidColor?: string; textOnSolid?: string };

const tones: Record<NonNullable<Props['kind']>, Tone> = {
  primary: {
    textColor: themeColors.accentText,
    lightColor: themeColors.primaryColor1A,
    solidColor: themeColors.primaryColor,
    textOnSolid: themeColors.textColor,
  },
  success: { textColor: '#08994A', lightColor: themeColors.successBackground },
  warning: {
    textColor: themeColors.warningText,
    lightColor: themeColors.warningBackground,
    solidColor: themeColors.warningColor,
    textOnSolid: themeColors.gray500,
  },
  danger: { textColor: '#E5484D', lightColor: themeColors.dangerBackground },
  grey: { textColor: themeColors.gray400, lightColor: themeColors.gray50 },
};
