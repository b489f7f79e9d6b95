import { describe, expect, test } from 'vitest';
import { picturesToChoose } from './picturesToChoose';

const file = (index: number, recommend = 1) => ({ resourceType: 1, url: `${index}.jpg`, fileSize: 1, recommend });
const twelve = Array.from({ length: 12 }, (_, index) => file(index));
const film = { ...file(0), resourceType: 2, url: 'film.mp4' };

describe('choosing pictures of a moment for a record', () => {
  test.each([
    { recordFiles: [], chosen: [0, 1, 2, 3, 4, 5, 6, 7, 8] },
    { recordFiles: twelve.slice(0, 4), chosen: [4, 5, 6, 7, 8] },
    { recordFiles: [film, ...twelve.slice(3, 6)], chosen: [0, 1, 2, 6, 7] },
    { recordFiles: Array.from({ length: 10 }, () => film), chosen: [] },
  ])(
    'with $recordFiles.length files in the record, the pictures $chosen are selected at first',
    ({ recordFiles, chosen }) => {
      const photos = picturesToChoose(twelve, recordFiles);
      expect(photos.flatMap(({ defaultChecked }, index) => (defaultChecked ? [index] : []))).toEqual(chosen);
      expect(photos.filter(({ isSelect }) => isSelect).map(({ url }) => url)).toEqual(
        recordFiles.filter(({ resourceType }) => resourceType === 1).map(({ url }) => url),
      );
    },
  );

  test('no picture is selected at first if none shows the child', () => {
    expect(picturesToChoose([file(1, 0)], [])).toMatchObject([{ isSelect: false, defaultChecked: false }]);
  });
});
