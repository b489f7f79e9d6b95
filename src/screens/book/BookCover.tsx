import { bookImages } from '#/assets/images/book';
import { Picture } from '#/kit';
import { px } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';

/** Small and square, beside what is said of the book. */
export const BookCover = ({ uri }: { uri: string }) => (
  <Picture
    uri={imageThumbnail(uri, 200, 200)}
    fallback={bookImages.defaultCover}
    width={px(84)}
    height={px(84)}
    radius={px(6)}
  />
);
