import { px } from '../theme';
import { Pressable } from './Pressable';
import { Text } from './Text';

type Props = { title: string; onPress: () => void; disabled?: boolean };

/** A text button at the right of a screen's header. */
export function HeaderButton({ title, onPress, disabled = false }: Props) {
  return (
    <Pressable
      disabled={disabled}
      onPress={onPress}
      hitSlop={{ left: 8 }}
      style={{ minWidth: 48, height: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: px(16) }}
    >
      <Text variant="p1" color={disabled ? 'gray200' : 'gray500'} numberOfLines={1}>
        {title}
      </Text>
    </Pressable>
  );
}
