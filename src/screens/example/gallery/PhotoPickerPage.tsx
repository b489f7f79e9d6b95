/*
 * Offers a fixed list of photos in an `ImagePicker` and lets the user switch its limit between one
 * and three.
 */
import { useState } from 'react';
import { ImagePicker } from '#/components/moments/ImagePicker';
import { Container } from '#/components/page/Container';
import { Segments } from '#/kit';
import { settings } from '#/settings';
import { px } from '#/theme';

/**
 * The flags go by position: the first photo gets `defaultChecked` and the third `isSelect`, so
 * reordering the names moves them.
 */
const photos = ['kite', 'balloon', 'sunflower', 'teddy-bear', 'rainbow', 'tulip', 'panda'].map((name, index) => ({
  url: `${settings.mediaUrl}/production/photos/${name}.jpg`,
  isSelect: index === 2,
  defaultChecked: index === 0,
}));

const limits = [
  { label: '选一张', value: 1 },
  { label: '最多三张', value: 3 },
];

/** Chooses photos that the school already has. */
export function PhotoPickerPage() {
  // Also the picker's `key`: changing the limit mounts a new picker, which starts again from
  // `photos`. Multiple choice is on only above 1.
  const [maximum, setMaximum] = useState(1);
  return (
    <Container>
      <Segments options={limits} value={maximum} onChange={setMaximum} style={{ margin: px(10) }} />
      <ImagePicker key={maximum} initPhotos={photos} isMultiSelect={maximum > 1} maximum={maximum} />
    </Container>
  );
}
