import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { usePageTime } from '#/components/navigation/usePageTime';
import { Container } from '#/components/page/Container';
import { HostedPage } from '#/components/page/HostedPage';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { KeyboardArea } from '#/kit';
import { launch, onBackPressed, startScanTemperatureGun } from '#/services/host';
import { webUrl } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { isBindCheckupDevices } from './requests';

type Params = {
  /** 1 or missing: check a class; any other value: show a child's record. */
  type: string;
};

/** The morning and noon check-up, on web pages of the mobile site that render their own header. */
export function IndexScreen({ route, navigation }: ScreenProps<'CheckUpStack', Params>) {
  const isOfClass = Number(route.params?.type || 1) === 1;
  const studentId = userStore((user) => user.studentId);
  const station = useRequest(isBindCheckupDevices, [{ studentId }]);
  // Only the first answer counts: a later one must not remove a page on which the user has typed something.
  const [hasStation, setHasStation] = useState<boolean>();
  if (hasStation === undefined && station.data !== undefined) setHasStation(station.data);
  const isOpen = hasStation === true;
  useLayoutEffect(() => navigation.setOptions({ headerShown: !isOpen }), [navigation, isOpen]);
  useEffect(() => {
    if (isOpen && isOfClass) startScanTemperatureGun();
  }, [isOpen, isOfClass]);

  const pageName = useRef('');
  usePageTime('examine_homepage', () => ({ examine_pagename: pageName.current }));
  const onMessage = ({ title, goBack, router }: Record<string, unknown>) => {
    if (title === '晨午检统计') pageName.current = title;
    if (goBack === 1) onBackPressed();
    if (typeof router === 'string' && router) launch(router);
  };

  return (
    <Container hasHeader={!isOpen}>
      <Loaded request={{ ...station, data: hasStation }}>
        {() =>
          isOpen ? (
            <KeyboardArea>
              <HostedPage
                link={isOfClass ? webUrl`/checkup` : webUrl`/checkup/studentDetail`}
                token="address"
                hasOwnHeader
                onMessage={onMessage}
              />
            </KeyboardArea>
          ) : (
            <HostedPage link={webUrl`/checkup/noOpen`} token="cookie" onMessage={onMessage} />
          )
        }
      </Loaded>
    </Container>
  );
}
