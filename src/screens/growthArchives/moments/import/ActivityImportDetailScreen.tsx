import { StyleSheet } from 'react-native';
import { ImagePreview } from '#/components/media/ImagePreview';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { useStudentName } from '#/components/school/useName';
import { Picture, Pressable } from '#/kit';
import { archivesDetailImg } from '#/screens/growthArchives/requests/moments';
import type { Id } from '#/services/serviceAddresses';
import { unitWidth } from '#/theme';
import type { Guess } from '#/utils/links';
import { imageThumbnail } from '#/utils/thumbnails';

type Params = { studentId: Id; actionId: Id; name: string | Guess };

/** The pictures of a moment that are in a child's archive. */
export function ActivityImportDetailScreen({ route }: ScreenProps<'GrowthArchivesStack', Params>) {
  const { studentId = '', actionId = '' } = route.params ?? {};
  const name = useStudentName(studentId, route.params?.name);
  useTitle(name && `${name}照片放入详情`);
  const pictures = usePaging(archivesDetailImg, ({ page, pageSize: limit }) => [{ page, limit, studentId, actionId }], {
    pageSize: 50,
  });
  const images = [...pictures.data];
  return (
    <Container>
      <PagedList
        request={pictures}
        numColumns={3}
        initialNumToRender={20}
        keyExtractor={({ url }) => url}
        renderItem={({ item, index }) => (
          <Pressable
            aria-label={`查看图片${index + 1}`}
            // Not `index`: the list leaves out pictures that come again with the next page.
            onPress={() => ImagePreview.show({ images, currentIndex: images.indexOf(item), download: true })}
          >
            <Picture uri={imageThumbnail(item.url, 300, 300)} width={side} height={side} radius={10} />
          </Pressable>
        )}
        emptyDataText="暂时没有相关数据"
        columnWrapperStyle={styles.line}
      />
    </Container>
  );
}

const side = 210 * unitWidth;
const gap = 30 * unitWidth;

const styles = StyleSheet.create({ line: { gap, marginTop: gap, marginLeft: gap } });
