/*
 * Lets the user drag pictures in a grid and themes in a list, and prints the resulting order below
 * each. The grid hands the reordered items to a state setter, and the redraw passes them back in.
 */
import { useState } from 'react';
import { SortableGrid } from '#/components/controls/SortableGrid';
import { ImagePreview } from '#/components/media/ImagePreview';
import { ListRow, Picture, Pressable, Text } from '#/kit';
import { settings } from '#/settings';
import { deviceWidth, px } from '#/theme';
import { Example, GalleryPage } from './GalleryPage';

/**
 * Non-numeric keys keep the order they are written in, so this is also the starting order. The url
 * serves as the item's id and must be unique.
 */
const photos = Object.entries({
  风筝: 'kite',
  气球: 'balloon',
  向日葵: 'sunflower',
  彩虹: 'rainbow',
  郁金香: 'tulip',
  熊猫: 'panda',
}).map(([name, fileName]) => ({ name, url: `${settings.mediaUrl}/production/photos/${fileName}.jpg` }));

/** Items that the user sorts by dragging. */
export function SortingPage() {
  // The preview gets this sorted list, so the index of a tapped picture still fits after a drag.
  const [pictures, setPictures] = useState(photos);
  // Each theme is its own id, so two equal texts would clash.
  const [themes, setThemes] = useState(['我爱秋天', '快乐运动', '小小科学家', '家庭时光']);
  return (
    <GalleryPage>
      <Example name="图片排序">
        <SortableGrid items={pictures} idOf={({ url }) => url} columns={4} gap={px(8)} onSort={setPictures}>
          {({ url }, index) => (
            <Pressable
              aria-label={`查看图片${index + 1}`}
              onPress={() => ImagePreview.show({ images: pictures, currentIndex: index })}
            >
              <Picture uri={url} width={side} height={side} radius={6} />
            </Pressable>
          )}
        </SortableGrid>
        <Order names={pictures.map(({ name }) => name)} />
      </Example>
      <Example name="列表排序" flush>
        <SortableGrid items={themes} idOf={(theme) => theme} onSort={setThemes}>
          {(theme) => <ListRow title={theme} hasArrow={false} />}
        </SortableGrid>
      </Example>
      <Order names={themes} />
    </GalleryPage>
  );
}

const Order = ({ names }: { names: string[] }) => (
  <Text variant="p3" color="gray300" textAlign="center" paddingVertical="x2">
    {names.join('、')}
  </Text>
);

/**
 * Width left for one of four pictures after px(32) and three gaps. If `px` left numbers unchanged,
 * a width of 375 would give (375 - 32 - 24) / 4 = 79.75. The 4, the 3 and px(8) must follow the
 * grid's `columns` and `gap`.
 */
const side = (deviceWidth - px(32) - 3 * px(8)) / 4;
