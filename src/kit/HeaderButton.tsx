import { Image, type ImageSourcePropType } from 'react-native';
import { px } from '#/theme';
import { Pressable } from './Pressable';
import { Text } from './Text';

type Props = {
  title: string;
  /** Shown instead of the title, which screen readers still say. */
  icon?: ImageSourcePropType;
  onPress: () => void;
  disabled?: boolean;
  /** In bold and in the app's colour, for the main action of a page. */
  isPrimary?: boolean;
};

/** The button at the right of a screen's header. */
export function HeaderButton({ title, icon, onPress, disabled = false, isPrimary = false }: Props) {
  const color = isPrimary ? 'accentText' : 'gray500';
  return (
    <Pressable
      aria-label={title}
      disabled={disabled}
      onPress={onPress}
      hitSlop={{ left: 8 }}
      style={{ minWidth: 48, height: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: px(16) }}
    >
      {icon ? (
        <Image source={icon} style={{ width: 18, height: 18 }} />
      ) : (
        <Text
          variant="p0"
          fontWeight={isPrimary ? 'bold' : undefined}
          color={disabled ? 'gray200' : color}
          numberOfLines={1}
          allowFontScaling={false}
        >
          {title}
        </Text>
      )}
    </Pressable>
  );
}
