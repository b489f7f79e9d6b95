import type { ImageSourcePropType } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { px } from '#/theme';
import { Picture } from './Picture';

type Props = {
  uri?: string | null;
  size?: number;
  /** Who is shown without a picture of their own: `babyHeaderIcon`, `teacherHeaderIcon` … */
  fallback?: ImageSourcePropType;
  label?: string;
};

/** The round picture of a person. */
export function Avatar({ size = px(44), fallback = commonImages.defaultAvatar, ...picture }: Props) {
  return <Picture {...picture} width={size} height={size} radius={size / 2} fallback={fallback} />;
}
