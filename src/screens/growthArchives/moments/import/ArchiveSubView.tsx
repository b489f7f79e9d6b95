import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import type { Navigation } from '#/components/navigation/routes';
import { Avatar, Collapse, Empty, Pressable, ScrollView, Text } from '#/kit';
import type { ImportedClass } from '#/screens/growthArchives/requests/moments';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';

type Child = NonNullable<ImportedClass['studentList']>[number];

type Props = {
  momentId: Id;
  classes: readonly ImportedClass[];
  /** Shows how many pictures of the moment each child's archive contains. */
  hasCounts: boolean;
};

/** Classes that expand to show their children. A tap on a child opens its pictures. */
export function ArchiveSubView({ momentId, classes, hasCounts }: Props) {
  const navigation = useNavigation<Navigation<'GrowthArchivesStack'>>();
  const [open, setOpen] = useState<readonly string[]>([]);
  const toggle = (name: string) =>
    setOpen(open.includes(name) ? open.filter((other) => other !== name) : [...open, name]);

  const showPictures = ({ studentId, name }: Child) =>
    navigation.navigate('ActivityImportDetailScreen', { studentId, actionId: momentId, name });
  return (
    <SectionList
      renderScrollComponent={(props) => <ScrollView {...props} />}
      sections={classes.map(({ deptName, studentList }) => {
        const children = studentList ?? [];
        const isOpen = open.includes(deptName);
        return { deptName, count: children.length, isOpen, data: isOpen ? children : [] };
      })}
      keyExtractor={({ studentId }) => String(studentId)}
      initialNumToRender={50}
      ListEmptyComponent={<Empty />}
      contentContainerStyle={styles.list}
      renderSectionHeader={({ section: { deptName, count, isOpen } }) => (
        <Collapse title={`${deptName}(${count})`} isOpen={isOpen} onToggle={() => toggle(deptName)}>
          <View style={[styles.row, styles.head]}>
            <Text variant="p3" color="gray300" style={styles.picture}>
              头像
            </Text>
            <Text variant="p3" color="gray300" style={styles.name}>
              姓名
            </Text>
            {hasCounts && (
              <Text variant="p3" color="gray300">
                放入照片数
              </Text>
            )}
          </View>
        </Collapse>
      )}
      renderItem={({ item }) => (
        <Pressable style={styles.row} onPress={() => showPictures(item)}>
          <View style={styles.picture}>
            <Avatar uri={item.avatar} size={px(32)} fallback={commonImages.babyHeaderIcon} />
          </View>
          <Text variant="p1" numberOfLines={1} style={styles.name}>
            {item.name}
          </Text>
          {hasCounts && (
            <Text variant="p1" color="accentText">
              {item.imagesNum}
            </Text>
          )}
        </Pressable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: px(48), paddingHorizontal: px(16) },
  head: { minHeight: px(32), backgroundColor: themeColors.gray50 },
  picture: { width: px(56) },
  name: { flex: 1 },
});
