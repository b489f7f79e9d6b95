import type { LinkingOptions, ParamListBase } from '@react-navigation/native';

/** The prefix alone, without a mapping to screens: the host hands each root view its deep link as a property. */
export const linking: LinkingOptions<ParamListBase> | undefined = { enabled: true, prefixes: ['rntemplate://'] };
