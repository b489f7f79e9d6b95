import type { ComponentProps } from 'react';
import { HeaderLine } from '#/components/navigation/HeaderLine';
import { ErrorBlock } from '#/kit';
import { Container } from './Container';

type Props = ComponentProps<typeof ErrorBlock> & { hasHeader?: boolean };

/** Stands in place of a page that can't be shown, and can be left as that page could. */
export function FailedPage({ hasHeader = false, ...block }: Props) {
  return (
    <Container hasHeader={hasHeader}>
      {!hasHeader && <HeaderLine />}
      <ErrorBlock {...block} />
    </Container>
  );
}
