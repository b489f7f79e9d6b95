import { Image } from 'react-native';
import { commonImages } from '../../../assets/images/common';
import { Pressable, Text } from '../../../kit';
import { px } from '../../../theme';

type Props = { title: string; isChecked: boolean; isDisabled?: boolean; isIndented?: boolean; onPress: () => void };

export function CheckRow({ title, isChecked, isDisabled = false, isIndented = false, onPress }: Props) {
  return (
    <Pressable
      role="checkbox"
      accessibilityLabel={title}
      aria-checked={isChecked}
      disabled={isDisabled}
      onPress={onPress}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        minHeight: px(48),
        paddingLeft: px(isIndented ? 48 : 16),
        paddingRight: px(16),
        gap: px(12),
      }}
    >
      <Image
        source={isChecked ? commonImages.checkedFillIcon : commonImages.notCheckedFillIcon}
        style={{ width: px(20), height: px(20) }}
      />
      <Text variant="p1" style={{ color: isDisabled ? '#999' : '#333' }}>
        {title}
      </Text>
    </Pressable>
  );
}
