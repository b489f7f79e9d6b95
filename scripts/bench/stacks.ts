import { CommonStack } from '#/screens/common/CommonStack';

/**
 * Stands in the place of all features while an opening is measured. A browser reads the script of every feature before it
 * begins, and would grow slower with each; phones map theirs into memory, and read what they open.
 */
export const stacks = { CommonStack: () => CommonStack };

export const stackOf = () => 'CommonStack' as const;
