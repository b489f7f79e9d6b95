import { useNavigation } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Pressable, Text } from '#/kit';
import type { SelectedClass } from '#/store/useClassPickerStore';
import { px } from '#/theme';
import { nameBeforeArrow } from './nameBeforeArrow';
import { TreeSelect, type TreeSelectHandle } from './TreeSelect';
import { classRows, useGradeClasses } from './useGradeClasses';

/**
 * The class that a page shows: the school's first one, until the user chooses another. The page's title names it, and opens a
 * list of all classes. `dropDown` has to be the last child of the page.
 */
export function useTitleClass() {
  const classes = useGradeClasses();
  const [chosen, setChosen] = useState<SelectedClass>();
  const current = chosen ?? classRows(classes.data)[0];
  const dropDown = useRef<TreeSelectHandle>(null);

  const navigation = useNavigation();
  const press = useEffectEvent(() => dropDown.current?._onShowTreeSelect());
  const name = current?.className;
  useLayoutEffect(() => {
    if (name) navigation.setOptions({ headerTitle: () => <ClassTitle className={name} onPress={() => press()} /> });
  }, [navigation, name]);

  return { classes, current, dropDown: <TreeSelect onRef={dropDown} onSelect={setChosen} /> };
}

function ClassTitle({ className, onPress }: { className: string; onPress: () => void }) {
  return (
    <Pressable style={styles.title} onPress={onPress}>
      <Text variant="h2" numberOfLines={1} style={nameBeforeArrow}>
        {className}
      </Text>
      <Image source={commonImages.downArrowSolidGreyIcon} style={styles.arrow} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: px(6), height: px(44), maxWidth: px(220) },
  arrow: { width: px(10), height: px(10) },
});
