import { Image } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { px } from '#/theme';

/** Ends what leads on to another page. */
export const Arrow = () => (
  <Image source={commonImages.rightArrowIcon} resizeMode="contain" style={{ width: px(12), height: px(12) }} />
);
