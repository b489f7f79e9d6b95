import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '#/components/navigation/routes';
import { PagedList } from '#/components/requests/PagedList';
import type { RequestState } from '#/components/requests/useRequest';
import { PersonRow } from '#/components/school/PersonRow';
import type { FaceListItem } from '#/screens/face/requests';

/** A list of children; a press on a child opens the faces of the child's family. */
export const ParentFaceList = ({ request, people }: { request: RequestState<unknown>; people: FaceListItem[] }) => (
  <PagedList
    request={request}
    data={people}
    keyExtractor={({ id }) => String(id)}
    renderItem={renderChild}
    initialNumToRender={12}
  />
);

const renderChild = ({ item }: { item: FaceListItem }) => <ChildRow {...item} />;

function ChildRow({ id, name, faceUrl }: FaceListItem) {
  const navigation = useNavigation<Navigation<'FaceStack'>>();
  return (
    <PersonRow
      person={{ name: name || '未知名', avatar: faceUrl }}
      onPress={() => navigation.navigate('ParentFaceScreen', { id, name })}
    />
  );
}
