import { useAdvertisementStore } from '#/store/useAdvertisementStore';
import { userStore } from '#/store/userStore';

/** The ad SDK's ids for a position, or undefined if this user sees no ad there. */
export function usePlacement(position: number) {
  const isAuditAccount = userStore((user) => user.isAuditAccount);
  const rule = useAdvertisementStore(({ isAdEnabled, adRules }) =>
    isAdEnabled ? adRules.find(({ postion, isOpen }) => postion === position && isOpen === 1) : undefined,
  );
  return !isAuditAccount && rule?.spaceId && rule.sceneId ? rule : undefined;
}
