import { Container } from '#/components/page/Container';
import { Empty } from '#/kit';

/** Stands in for a screen until its feature is built. */
export function NotBuiltScreen() {
  return (
    <Container>
      <Empty emptyText="此功能正在建设中" />
    </Container>
  );
}
