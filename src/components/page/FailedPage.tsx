import type { ComponentProps } from 'react';
import { HeaderLine } from '#/components/navigation/HeaderLine';
import { ErrorBlock } from '#/kit';
import { Container } from './Container';

type Props = ComponentProps<typeof ErrorBlock> & { hasHeader?: boolean };

/** Shown in place of a page that can't be shown. The user can go back from it as from that page. */
export function FailedPage({ hasHeader = false, ...block }: Props) {
  return (
    <Container hasHeader={hasHeader}>
      {!hasHeader && <HeaderLine />}
      <ErrorBlock {...block} />
    </Container>
  );
}
