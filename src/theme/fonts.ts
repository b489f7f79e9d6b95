/** Asked for by name; a phone that lacks one takes its own. */
export const fonts = { text: 'PingFang SC', digits: 'Roboto' };
