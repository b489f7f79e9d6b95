/**
 * What a screen needs to show something real: who opens it, and the parameters of its link. `<stack>` alone speaks for
 * all screens of a stack.
 */
export const parameters: Record<string, { as?: string; link?: string }> = {
  'CommonStack/CreateEditAddress': { link: '&id=1' },
  'CommonStack/SignatureScreen': { link: '&title=家长签名' },
  'EntrustStack/DetailScreen': { link: '&id=1' },
  'EntrustStack/IndexScreen': { as: 'parent' },
  'NoticeStack/TemplateDetailScreen': { link: '&templateId=1' },
};
