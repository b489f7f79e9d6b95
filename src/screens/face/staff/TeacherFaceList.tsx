import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { ImagePreview } from '#/components/media/ImagePreview';
import { PagedList } from '#/components/requests/PagedList';
import type { RequestState } from '#/components/requests/useRequest';
import { Avatar, Pressable, Text } from '#/kit';
import type { FaceListItem } from '#/screens/face/requests';
import { px } from '#/theme';

const SIZE = px(72);

/** The faces of some of the staff, three in a line. */
export function TeacherFaceList({ request, people }: { request: RequestState<unknown>; people: FaceListItem[] }) {
  return (
    <PagedList
      request={request}
      data={people}
      empty={<View />}
      numColumns={3}
      keyExtractor={({ id }) => String(id)}
      renderItem={renderItem}
      contentContainerStyle={styles.grid}
    />
  );
}

const renderItem = ({ item }: { item: FaceListItem }) => <TeacherFaceItem {...item} />;

function TeacherFaceItem({ name, faceUrl }: FaceListItem) {
  return (
    <Pressable
      disabled={!faceUrl}
      onPress={() => ImagePreview.show({ images: [{ url: faceUrl }] })}
      style={styles.person}
    >
      <Avatar uri={faceUrl} fallback={commonImages.teacherHeaderIcon} size={SIZE} />
      <Text variant="p2" numberOfLines={1}>
        {name || '未知老师'}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  grid: { flexGrow: 1, paddingVertical: px(8) },
  person: { alignItems: 'center', gap: px(8), width: '33.33%', paddingVertical: px(12), paddingHorizontal: px(8) },
});
