import { createContext } from 'react';
import type { DeepLinkParams } from '#/utils/links';

/** The parameters of the deep link that opened this root view. */
export const DeepLinkContext = createContext<DeepLinkParams>({});
