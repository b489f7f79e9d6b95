import { useRequest } from '#/components/requests/useRequest';
import { toast } from '#/kit';
import { accountBalance } from '#/services/requests/wallet';

/**
 * Returns whether the school's wallet covers a price, in fen, and says so where it doesn't. What isn't paid from there needs
 * no look, and while nobody knows what it holds the platform decides.
 */
export function useWalletCheck(isPaidFromWallet: boolean) {
  const { data: wallet } = useRequest(accountBalance, [], { when: isPaidFromWallet });
  return (price: number) => {
    const isEnough = !isPaidFromWallet || !wallet || (wallet.balance ?? 0) >= price;
    if (!isEnough) toast.middle('余额不足!');
    return isEnough;
  };
}
