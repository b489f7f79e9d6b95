import { Container } from '#/components/page/Container';
import { Empty } from '#/kit';
import type { ScreenRoute } from './featureStack';

/**
 * Stands in for a screen until it is built. In the table of a stack that is half done it tells the parameters to come:
 * `ShareScreen: { title: '分享', screen: () => NotBuiltScreen<{ instanceId: Id }> }`.
 */
export function NotBuiltScreen<Params = object>(_: { route: ScreenRoute<Params> }) {
  return (
    <Container>
      <Empty emptyText="此功能正在建设中" />
    </Container>
  );
}
