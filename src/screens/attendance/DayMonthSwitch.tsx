import { memo } from 'react';
import { View } from 'react-native';
import { Pressable, Text } from '#/kit';
import { themeColors, unitWidth } from '#/theme';

/** 1 a day, 2 a month. */
export type DateType = 1 | 2;

type Props = {
  type?: DateType;
  /** Called on every press, also on the segment that is already selected. */
  onDateType?: (type: DateType) => void;
};

/** Switches a page between one day and one month. */
export const DayMonthSwitch = memo(function DayMonthSwitch({ type = 2, onDateType }: Props) {
  return (
    <View
      role="radiogroup"
      style={{
        flexDirection: 'row',
        width: 100 * unitWidth,
        marginRight: 30 * unitWidth,
        borderRadius: 50 * unitWidth,
        overflow: 'hidden',
        backgroundColor: themeColors.primary2001A,
      }}
    >
      {segments.map(({ value, title }) => (
        <Pressable
          key={value}
          role="radio"
          aria-checked={value === type}
          activeOpacity={1}
          hitSlop={{ top: 10, bottom: 10 }}
          onPress={() => onDateType?.(value)}
          style={{
            flex: 1,
            height: 44 * unitWidth,
            alignItems: 'center',
            justifyContent: 'center',
            borderWidth: 1,
            borderColor: value === type ? themeColors.primary200 : 'transparent',
            backgroundColor: value === type ? themeColors.primary200 : 'transparent',
          }}
        >
          <Text color={value === type ? 'textColor' : 'accentText'} style={{ fontSize: 26 * unitWidth }}>
            {title}
          </Text>
        </Pressable>
      ))}
    </View>
  );
});

const segments = [
  { value: 1, title: '日' },
  { value: 2, title: '月' },
] as const;
