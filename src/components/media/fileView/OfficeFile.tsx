import { useEffect, useState } from 'react';
import { HostedPage } from '#/components/page/HostedPage';
import { ErrorBlock } from '#/kit';
import { settings } from '#/settings';
import { queryOf } from '#/utils/address';
import { findFileProblem } from './findFileProblem';

type Props = { url: string; failure: string; onRetry: () => void };

/** An Office file in a public online viewer, which is a foreign web page. */
export function OfficeFile({ url, failure, onRetry }: Props) {
  const [problem, setProblem] = useState<string>();
  // The viewer doesn't tell the app when it finds no file.
  useEffect(() => void findFileProblem(url).then(setProblem, () => {}), [url]);
  if (problem) return <ErrorBlock text={problem} onRetry={onRetry} />;
  return <HostedPage link={`${settings.officeViewerUrl}/op/embed.aspx${queryOf({ src: url })}`} failure={failure} />;
}
