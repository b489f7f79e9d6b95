import { Image, type ImageSourcePropType, View } from 'react-native';
import { px } from '#/theme';
import { Button } from './Button';
import { Pressable } from './Pressable';
import { Text } from './Text';

type Props = {
  title: string;
  /** Shown instead of the title, which screen readers still say. */
  icon?: ImageSourcePropType;
  /** Draws the title as a small button, filled or outlined, or in bold and in the app's colour. By default it is a plain word. */
  type?: 'primary' | 'secondary' | 'bold';
  onPress: () => void;
  disabled?: boolean;
};

/** The button at the right of a screen's header. */
export function HeaderButton({ title, icon, type, onPress, disabled = false }: Props) {
  if (type === 'primary' || type === 'secondary')
    return (
      <View style={{ paddingHorizontal: px(16) }}>
        <Button type={type} size="small" borderRadius={px(14)} title={title} disabled={disabled} onPress={onPress} />
      </View>
    );
  const color = type === 'bold' ? 'accentText' : 'gray500';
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
          fontWeight={type === 'bold' ? 'bold' : undefined}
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
