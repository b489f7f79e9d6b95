import { useEffect, useRef, useState } from 'react';
import { ListTools } from '#/components/controls/ListTools';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { type GradeClassChoice, GradeClassPicker } from '#/components/school/GradeClassPicker';
import { SearchBar, type SheetHandle, TabView } from '#/kit';
import { hasPermission, reportUMeng } from '#/services/host';
import { themeColors } from '#/theme';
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
      <ListTools filter="筛选班级" isFiltered={Boolean(classId)} onFilter={() => picker.current?.show()}>
        <SearchBar editable={false} placeholder="" onPress={() => navigation.navigate('NoticeSearchScreen')} />
      </ListTools>
      <TabView
        routes={tabs.filter((tab) => !('permission' in tab) || hasPermission(tab.permission))}
        renderScene={({ key }) => pages[key]()}
        swipeEnabled={false}
      />
      <GradeClassPicker ref={picker} title="选择一个班级" echoData={filter} onConfirm={setFilter} />
    </Container>
  );
}
