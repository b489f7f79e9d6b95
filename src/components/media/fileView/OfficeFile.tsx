import { useEffect, useState } from 'react';
import { HostedPage } from '#/components/page/HostedPage';
import { ErrorBlock } from '#/kit';
import { settings } from '#/settings';
import { queryOf } from '#/utils/address';
import { faultOf } from './faultOf';

type Props = { url: string; failure: string; onRetry: () => void };

/** An Office file in a public online viewer, which is a foreign web page. */
export function OfficeFile({ url, failure, onRetry }: Props) {
  const [fault, setFault] = useState<string>();
  // The viewer doesn't tell the app when it finds no file.
  useEffect(() => void faultOf(url).then(setFault, () => {}), [url]);
  if (fault) return <ErrorBlock text={fault} onRetry={onRetry} />;
  return <HostedPage link={`${settings.officeViewerUrl}/op/embed.aspx${queryOf({ src: url })}`} failure={failure} />;
}
