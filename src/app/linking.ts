import type { LinkingOptions, ParamListBase } from '@react-navigation/native';

/**
 * The prefix alone, without a mapping to screens. Nothing comes this way: the host hands each root view its deep link as a
 * property, and a link that another app sends must not steer the pages that are open.
 */
export const linking: LinkingOptions<ParamListBase> | undefined = {
  enabled: true,
  prefixes: ['rntemplate://'],
  subscribe: () => undefined,
};
