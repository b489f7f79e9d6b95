import { Image } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { px } from '#/theme';

/** The arrow at the end of a row or link that opens another page. */
export const Arrow = () => (
  <Image source={commonImages.rightArrowIcon} resizeMode="contain" style={{ width: px(12), height: px(12) }} />
);
