import type { LinkingOptions, ParamListBase } from '@react-navigation/native';

/**
 * Only a prefix, without a mapping to screens, and no links are received here: the host passes each root view its deep link as
 * a prop, and a link sent by another app must not navigate the open pages.
 */
export const linking: LinkingOptions<ParamListBase> | undefined = {
  enabled: true,
  prefixes: ['rntemplate://'],
  subscribe: () => undefined,
};
