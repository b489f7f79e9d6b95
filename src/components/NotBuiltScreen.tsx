import { Empty } from '../kit';
import { Container } from './Container';

/** Stands in for a screen until its feature is built. */
export function NotBuiltScreen() {
  return (
    <Container>
      <Empty emptyText="此功能正在建设中" />
    </Container>
  );
}
