import { useRequest } from '#/components/requests/useRequest';
import { toast } from '#/kit';
import { accountBalance } from '#/services/requests/wallet';

/**
 * Returns a function that checks whether the school's wallet covers a price, in fen, and shows a message if it doesn't. The
 * function also returns true if the wallet isn't used, or its balance is unknown: then the platform decides.
 */
export function useWalletCheck(isPaidFromWallet: boolean) {
  const { data: wallet } = useRequest(accountBalance, [], { when: isPaidFromWallet });
  return (price: number) => {
    const isEnough = !isPaidFromWallet || !wallet || (wallet.balance ?? 0) >= price;
    if (!isEnough) toast.middle('余额不足!');
    return isEnough;
  };
}
