import type { ImageSourcePropType } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { px } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';
import { Picture } from './Picture';

type Props = {
  /** As it is stored. */
  uri?: string | null;
  size?: number;
  /** Who is shown without a picture of their own: `babyHeaderIcon`, `teacherHeaderIcon` … */
  fallback?: ImageSourcePropType;
  label?: string;
};

/** The round picture of a person. */
export function Avatar({ uri, size = px(44), fallback = commonImages.defaultAvatar, label }: Props) {
  const format = uri?.endsWith('.png') ? 'png' : undefined; // a logo has no ground
  const shown = imageThumbnail(uri, SHARP * size, SHARP * size, format);
  return <Picture uri={shown} width={size} height={size} radius={size / 2} fallback={fallback} label={label} />;
}

/** Points of a phone's screen in one of ours. */
const SHARP = 3;
