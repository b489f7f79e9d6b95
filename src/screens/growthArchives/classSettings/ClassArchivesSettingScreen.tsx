/*
 * Gathers the class's settings in tabs and hands each one the same semester and class. The tabs
 * wait for the school's page settings, because these decide which tabs exist. Callers can open a
 * certain tab, and within the graduation season a certain page, through the params.
 */
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { TabView } from '#/kit';
import { type CommonPage, instPageInfo } from '#/screens/growthArchives/requests/schoolPages';
import { useSelectedArchive } from '#/screens/growthArchives/useSelectedArchive';
import { ClassCommonPage } from './ClassCommonPage';
import { EvaluateTemplate } from './EvaluateTemplate';
import { MyTeacher } from './MyTeacher';
import { StudentListScreen } from './StudentListScreen';

type Params = {
  initialTab: 'subject' | 'classPage' | 'evaluate' | 'myTeacher';
  /** The inner tab of 'classPage': 0 photo wall, 1 group photo, 2 the teachers' film. */
  initialSubTab: number;
};

/** The settings that the albums of a class share, for its teachers. */
export function ClassArchivesSettingScreen({ route }: ScreenProps<'GrowthArchivesStack', Params>) {
  // Without params both values are undefined, and the choice of the first tab is left to the tab
  // views.
  const { initialTab, initialSubTab } = route.params ?? {};
  const { semesterId, deptId } = useSelectedArchive();
  const classKey = { semesterId, deptId };
  const pages = useRequest(instPageInfo, [{ semesterId }]);
  // Functions, so that a tab's content is created only when its scene is rendered. The record type
  // demands an entry for every tab key, so a new key without content doesn't compile.
  const contents: Record<Params['initialTab'], () => React.ReactNode> = {
    subject: () => <StudentListScreen {...classKey} />,
    classPage: () => <ClassCommonPage {...classKey} initialSubTab={initialSubTab} />,
    evaluate: () => <EvaluateTemplate {...classKey} />,
    myTeacher: () => <MyTeacher {...classKey} />,
  };
  return (
    <Container>
      <Loaded request={pages}>
        {(all) => (
          <TabView
            routes={tabs.filter(({ page }) => !page || isShown(all, page))}
            initialTab={initialTab}
            swipeEnabled={false}
            renderScene={({ key }) => contents[key]()}
          />
        )}
      </Loaded>
    </Container>
  );
}

/** A tab with a `page` is shown only while the school shows that page in the albums. */
const tabs: { key: Params['initialTab']; title: string; page?: number }[] = [
  { key: 'subject', title: '主题设置' },
  { key: 'classPage', title: '毕业季' },
  { key: 'evaluate', title: '评价模板', page: 7 },
  { key: 'myTeacher', title: '我的老师', page: 2 },
];

/**
 * A page that is missing from the answer counts as hidden, just like one whose `display` isn't 1.
 * With only `{ type: 7, display: 1 }` the evaluation tab appears and the teachers' tab doesn't.
 */
const isShown = (pages: readonly CommonPage[], type: number) =>
  pages.some((page) => page.type === type && page.display === 1);
