import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { noticeImages } from '#/assets/images/notice';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { type GradeClassChoice, GradeClassPicker } from '#/components/school/GradeClassPicker';
import { Pressable, SearchBar, type SheetHandle, TabView } from '#/kit';
import { hasPermission, reportUMeng } from '#/services/host';
import { px, themeColors } from '#/theme';
import { DraftList } from './DraftList';
import { NoticeList } from './NoticeList';
import { noticeLists } from './noticeStatus';

const tabs = [
  { key: 'own', title: '我发布的' },
  { key: 'school', title: '园所通知' },
  { key: 'review', title: '待审核', permission: 'notice_examine' },
  { key: 'drafts', title: '草稿' },
] as const;

/** The notices of staff: their own, the school's, those to review and the drafts. */
export function TeacherIndexScreen({ navigation }: ScreenProps<'NoticeStack'>) {
  const [filter, setFilter] = useState<GradeClassChoice>();
  const classId = filter?.class.id;
  const picker = useRef<SheetHandle>(null);

  useEffect(() => reportUMeng('notice_homepage'), []);
  const [canPublish] = useState(() => hasPermission('notice_publish'));
  useHeaderButton(canPublish ? '发通知' : undefined, () => {
    navigation.navigate('TemplateIndexScreen');
    reportUMeng('notice_release');
  });

  const pages = {
    own: () => <NoticeList type={noticeLists.own} classId={classId} />,
    school: () => <NoticeList type={noticeLists.school} classId={classId} />,
    review: () => <NoticeList type={noticeLists.review} />,
    drafts: () => <DraftList />,
  };
  return (
    <Container backgroundColor={themeColors.background}>
      <View style={styles.tools}>
        <SearchBar
          editable={false}
          placeholder=""
          onPress={() => navigation.navigate('NoticeSearchScreen')}
          style={{ flex: 1 }}
        />
        <Pressable aria-label="筛选班级" onPress={() => picker.current?.show()} style={styles.filter}>
          <Image
            source={noticeImages.filterIcon}
            style={{ width: px(24), height: px(24), tintColor: classId ? themeColors.accentText : undefined }}
          />
        </Pressable>
      </View>
      <TabView
        routes={tabs.filter((tab) => !('permission' in tab) || hasPermission(tab.permission))}
        renderScene={({ key }) => pages[key]()}
        swipeEnabled={false}
      />
      <GradeClassPicker ref={picker} title="选择一个班级" echoData={filter} onConfirm={setFilter} />
    </Container>
  );
}

const styles = StyleSheet.create({
  tools: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: px(16),
    paddingVertical: px(6),
    backgroundColor: '#fff',
  },
  filter: { alignItems: 'center', justifyContent: 'center', width: px(48), height: px(40) },
});
