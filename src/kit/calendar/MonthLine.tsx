import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/kit/Icon';
import { Pressable } from '#/kit/Pressable';
import { Text } from '#/kit/Text';
import { px, themeColors } from '#/theme';

type Props = {
  title: string;
  /** Decides what screen readers say for the arrows. */
  unit?: keyof typeof arrowLabels;
  onPressTitle?: () => void;
  onBack: () => void;
  /** Without it the forward arrow is disabled. */
  onForward?: () => void;
  /** Pictures that replace the arrows. */
  backArrow?: ReactNode;
  forwardArrow?: ReactNode;
};

const arrowLabels = { month: ['上个月', '下个月'], day: ['前一天', '后一天'] };

/** The month or day that is shown, between the arrows to the previous and the next one. */
export function MonthLine({ title, unit = 'month', onPressTitle, onBack, onForward, backArrow, forwardArrow }: Props) {
  const [back, forward] = arrowLabels[unit];
  return (
    <View style={styles.line}>
      <Pressable aria-label={back} onPress={onBack} style={styles.arrow}>
        {backArrow ?? <Icon name="caret-left" size={18} />}
      </Pressable>
      <Pressable disabled={!onPressTitle} onPress={onPressTitle} style={styles.title}>
        <Text variant="h2" color="gray500">
          {title}
        </Text>
      </Pressable>
      <Pressable aria-label={forward} disabled={!onForward} onPress={onForward} style={styles.arrow}>
        {forwardArrow ?? <Icon name="caret-right" size={18} color={onForward ? undefined : themeColors.gray200} />}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  arrow: { width: px(44), height: px(44), alignItems: 'center', justifyContent: 'center' },
  title: { minWidth: px(110), alignItems: 'center' },
});
