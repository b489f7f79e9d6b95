import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { TabView } from '#/kit';
import { themeColors } from '#/theme';
import { ParentOrderList } from './ParentOrderList';
import { statusTexts } from './parentOrder';

const tabs = statusTexts.map((title, status) => ({ key: String(status), title, status }));

/** What a parent has ordered: the video service and the membership. `index` is the tab that is shown first. */
export function ParentOrderListScreen({ route }: ScreenProps<'TavrelStack', { index: number }>) {
  return (
    <Container backgroundColor={themeColors.gray50}>
      <TabView
        routes={tabs}
        initialTab={String(route.params?.index ?? 0)}
        renderScene={({ status }) => <ParentOrderList status={status} />}
      />
    </Container>
  );
}
