import type { ReactNode } from 'react';
import { Container } from '#/components/page/Container';
import { Empty } from '#/kit';
import type { ScreenRoute } from './featureStack';

/**
 * Stands in for a screen until it is built. In the table of a stack that is half done it tells the parameters to come:
 * `ShareScreen: { title: '分享', screen: notBuilt<{ instanceId: Id }> }`.
 */
export const notBuilt = <Params = object>(): ((props: { route: ScreenRoute<Params> }) => ReactNode) => NotBuiltScreen;

const NotBuiltScreen = () => (
  <Container>
    <Empty testID="toCome" emptyText="此功能正在建设中" />
  </Container>
);
