import { Image } from 'react-native';
import { discoverImages } from '#/assets/images/discover';

export const emptyPicture = (
  <Image source={discoverImages.emptyIcon} resizeMode="contain" style={{ width: 60, height: 85 }} />
);
