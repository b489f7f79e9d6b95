/** A phone that lacks one of these fonts uses its own. */
export const fonts = { text: 'PingFang SC', digits: 'Roboto' };
