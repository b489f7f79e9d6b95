import { useNavigation } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { commonImages } from '#/assets/images/common';
import type { Navigation } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { TreeSelect, type TreeSelectHandle } from '#/components/school/TreeSelect';
import { classRows, useGradeClasses } from '#/components/school/useGradeClasses';
import { Button, Empty, Pressable, Text } from '#/kit';
import type { SelectedClass } from '#/store/useClassPickerStore';
import { userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';
import { isTeacher } from '#/utils/build';
import { NoteList } from './NoteList';

/** Teachers read the notes of one class at a time, parents those on their child. */
export const EntrustList = isTeacher ? ClassNotes : ChildNotes;

function ClassNotes() {
  const classes = useGradeClasses();
  const [chosen, setChosen] = useState<SelectedClass>();
  const current = chosen ?? classRows(classes.data)[0];
  const dropDown = useRef<TreeSelectHandle>(null);
  useClassTitle(current?.className, () => dropDown.current?._onShowTreeSelect());

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={classes}>{() => (current ? <NoteList id={current.classId} /> : <Empty />)}</Loaded>
      <TreeSelect onRef={dropDown} onSelect={setChosen} />
    </Container>
  );
}

/** Names the class in the header, to choose another one. */
function useClassTitle(className: string | undefined, onPress: () => void) {
  const navigation = useNavigation<Navigation<'EntrustStack'>>();
  const press = useEffectEvent(onPress);
  useLayoutEffect(() => {
    if (className)
      navigation.setOptions({ headerTitle: () => <ClassTitle className={className} onPress={() => press()} /> });
  }, [navigation, className]);
}

function ClassTitle({ className, onPress }: { className: string; onPress: () => void }) {
  return (
    <Pressable style={styles.title} onPress={onPress}>
      <Text variant="h2" numberOfLines={1} style={styles.className}>
        {className}
      </Text>
      <Image source={commonImages.downArrowSolidGreyIcon} style={styles.arrow} />
    </Pressable>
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

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: px(6), height: px(44), maxWidth: px(220) },
  className: { flexShrink: 1 },
  arrow: { width: px(10), height: px(10) },
});
