import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useTitleClass } from '#/components/school/useTitleClass';
import { Button, Empty } from '#/kit';
import { userStore } from '#/store/userStore';
import { themeColors } from '#/theme';
import { isTeacher } from '#/utils/build';
import { NoteList } from './NoteList';

/** Teachers read the notes of one class at a time, parents those on their child. */
export const EntrustList = isTeacher ? ClassNotes : ChildNotes;

function ClassNotes() {
  const { classes, current, dropDown } = useTitleClass();
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={classes}>{() => (current ? <NoteList id={current.classId} /> : <Empty />)}</Loaded>
      {dropDown}
    </Container>
  );
}

function ChildNotes() {
  const navigation = useNavigation<Navigation<'EntrustStack'>>();
  const studentId = userStore((state) => state.studentId);
  useTitle('家长嘱托');

  return (
    <Container backgroundColor={themeColors.gray50}>
      <NoteList id={studentId} />
      <BottomBar>
        <Button size="large" title="添加" onPress={() => navigation.navigate('IndexScreen')} />
      </BottomBar>
    </Container>
  );
}
