import { useNavigation, useRoute } from '@react-navigation/native';
import type { Navigation, ParamsByLink, ParamsOf, ScreenName } from '#/components/navigation/routes';
import { launch } from '#/services/host';
import { stackLink } from '#/utils/links';

/** How the feed was opened. Every page passes this on to the next. */
export type Opening = {
  /** "1": each further page gets a root view of its own. */
  coinEnabled: string;
  /** "flowerTaskPage": reading earns red flowers. */
  pageSource: string;
};

type Stack = 'DiscoverStack';

/** Opens another page of the feed. `extraParams` save the new page a request; a link can't contain them. */
export function useOpenPage(coinEnabled = false) {
  const { push } = useNavigation<Navigation<Stack>>();
  const { pageSource } = (useRoute().params ?? {}) as Partial<Opening>;
  return <Screen extends ScreenName<Stack>>(
    screen: Screen,
    params?: ParamsByLink<Stack, Screen>,
    extraParams?: Partial<ParamsOf<Stack, Screen>>,
  ) => {
    if (coinEnabled) {
      const linkParams = { ...params, coinEnabled: '1', pageSource } as unknown as ParamsByLink<Stack, Screen>;
      launch(stackLink<Stack, Screen>('DiscoverStack', screen, linkParams));
    } else push(screen, { ...params, ...extraParams, pageSource } as unknown as ParamsOf<Stack, Screen>);
  };
}
