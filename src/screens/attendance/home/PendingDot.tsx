/*
 * Wraps a tab's icon function so that the icon carries a dot whenever the count of pending
 * applications is above 0.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useRequest } from '#/components/requests/useRequest';
import { Badge } from '#/kit';
import { getCountBackLogNum } from '#/screens/attendance/requests/applications';

/** Adds a dot to a tab's icon while applications wait for the user. */
export const withPendingDot =
  <State,>(icon: (state: State) => ReactNode) =>
  (state: State) => <PendingDot>{icon(state)}</PendingDot>;

/**
 * A component of its own, since the wrapped icon function isn't one and shouldn't call hooks
 * itself.
 */
function PendingDot({ children }: { children: ReactNode }) {
  const { data: pending = 0 } = useRequest(getCountBackLogNum, []);
  return (
    <>
      {children}
      <View style={{ position: 'absolute', top: 0, right: 0 }}>
        <Badge value={pending > 0} />
      </View>
    </>
  );
}
