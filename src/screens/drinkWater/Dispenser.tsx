import type { ReactNode } from 'react';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Picture, ScrollView } from '#/kit';
import { userStore } from '#/store/userStore';
import { deviceWidth, unitWidth } from '#/theme';
import { apiGetBindDrinkStatus, dispenserArgs } from './requests';

type Props = {
  /** The URL of a picture that describes the service. */
  poster: string;
  children: ReactNode;
};

/** Renders its children if the school has a water dispenser, otherwise the poster. */
export function Dispenser({ poster, children }: Props) {
  const instId = userStore((user) => user.instId);
  const dispenser = useRequest(apiGetBindDrinkStatus, dispenserArgs(instId));
  return (
    <Loaded request={dispenser}>
      {(isBound) =>
        isBound ? (
          children
        ) : (
          <ScrollView>
            <Picture uri={poster} label="学校尚未开通智慧饮水机" width={deviceWidth} height={1408 * unitWidth} />
          </ScrollView>
        )
      }
    </Loaded>
  );
}
