import { Container } from '#/components/page/Container';
import { TabView } from '#/kit';
import { useSelectedArchive } from '#/screens/growthArchives/useSelectedArchive';
import { CommonPages } from './CommonPages';
import { CoverTemplates } from './CoverTemplates';

const tabs = [
  { key: 'pages', title: '通用页设置' },
  { key: 'covers', title: '封面模板' },
];

/** The settings that the archives of the whole school share, for the principal. */
export function SchoolArchivesSettingScreen() {
  const { semesterId } = useSelectedArchive();
  return (
    <Container>
      <TabView
        routes={tabs}
        swipeEnabled={false}
        renderScene={({ key }) =>
          key === 'pages' ? <CommonPages semesterId={semesterId} /> : <CoverTemplates semesterId={semesterId} />
        }
      />
    </Container>
  );
}
