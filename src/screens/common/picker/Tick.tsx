import { Image } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { px } from '#/theme';

/** Says in every picker whether its row is chosen. */
export function Tick({ isChecked }: { isChecked: boolean }) {
  return (
    <Image
      source={isChecked ? commonImages.checkedFillIcon : commonImages.notCheckedFillIcon}
      style={{ width: px(20), height: px(20) }}
    />
  );
}
