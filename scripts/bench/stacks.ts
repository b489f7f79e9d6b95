import { CommonStack } from '#/screens/common/CommonStack';

/**
 * Replaces the table of all features while the opening is measured. A browser reads the scripts of all features before it
 * starts, so each new feature would make it slower. Phones map the code into memory, and read only what they open.
 */
export const stacks = { CommonStack: () => CommonStack };

export const stackOf = () => 'CommonStack' as const;
