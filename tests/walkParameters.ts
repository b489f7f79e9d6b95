/**
 * What a screen needs to show something real: who opens it, and the parameters of its link. `<stack>` alone speaks for
 * all screens of a stack.
 */
export const parameters: Record<string, { as?: string; link?: string }> = {
  'CommonStack/SignatureScreen': { link: '&title=家长签名' },
};
