import { Container } from '#/components/page/Container';
import { useRequest } from '#/components/requests/useRequest';
import { TabView } from '#/kit';
import { getFaceList } from '#/screens/face/requests';
import { TeacherFaceList } from './TeacherFaceList';

/** The staff in two tabs: without a face photo, and with one. */
export function TeacherFace() {
  const lists = useRequest(getFaceList, [{ type: 1 }]);
  const { enrolledList, unenrolledList } = lists.data ?? {};
  const tabs = [
    { key: 'unenrolled', title: titleOf('未录入', unenrolledList), people: unenrolledList },
    { key: 'enrolled', title: titleOf('已录入', enrolledList), people: enrolledList },
  ];
  return (
    <Container>
      <TabView routes={tabs} renderScene={({ people = [] }) => <TeacherFaceList request={lists} people={people} />} />
    </Container>
  );
}

const titleOf = (name: string, people?: readonly unknown[]) => (people ? `${name}(${people.length})` : name);
