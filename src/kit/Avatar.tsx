import type { ImageSourcePropType } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { px } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';
import { Picture } from './Picture';

type Props = {
  /** The address as it is stored, not that of a thumbnail. */
  uri?: string | null;
  size?: number;
  /** Shown if the person has no picture: `babyHeaderIcon`, `teacherHeaderIcon` … */
  fallback?: ImageSourcePropType;
  label?: string;
};

/** The round picture of a person. */
export function Avatar({ uri, size = px(44), fallback = commonImages.defaultAvatar, label }: Props) {
  const format = uri?.endsWith('.png') ? 'png' : undefined; // a logo may be transparent
  const thumbnail = imageThumbnail(uri, PIXEL_DENSITY * size, PIXEL_DENSITY * size, format);
  return <Picture uri={thumbnail} width={size} height={size} radius={size / 2} fallback={fallback} label={label} />;
}

/** Pixels of a phone's screen for each unit of `size`, so that the thumbnail is sharp. */
const PIXEL_DENSITY = 3;
