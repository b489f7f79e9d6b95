import { Container } from './Container';
import { Loading } from './Loading';

/** The page that is shown while a root view can't draw its first screen yet. */
export function Fallback() {
  return (
    <Container hasHeader={false}>
      <Loading />
    </Container>
  );
}
