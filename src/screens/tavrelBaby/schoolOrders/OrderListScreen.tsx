import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { TabView } from '#/kit';
import { themeColors } from '#/theme';
import { HardwareList } from './HardwareList';
import { OrderList } from './OrderList';
import { VideoServiceList } from './VideoServiceList';

const tabs = [
  { key: 'parents', title: '家长视频服务', List: VideoServiceList },
  { key: 'school', title: '岚汐宝贝', List: OrderList },
  { key: 'hardware', title: '硬件订单', List: HardwareList },
];

/** What the school has sold and bought around the video service. `index` is the tab to open with. */
export function OrderListScreen({ route }: ScreenProps<'TavrelStack', { index: number }>) {
  const first = tabs[route.params?.index ?? 0]?.key;
  return (
    <Container backgroundColor={themeColors.gray50}>
      <TabView routes={tabs} initialTab={first} renderScene={({ List }) => <List />} />
    </Container>
  );
}
