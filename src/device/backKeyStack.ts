type Subscription = { remove(): void };
type Listener = { isSeen: () => boolean; press: () => void };

/**
 * Several root views are open at once, and the key belongs to the one that the user sees: a listener elsewhere must not go back
 * in a page that nobody sees.
 */
export function createBackKey(subscribe: (press: () => boolean) => Subscription) {
  const listeners: Listener[] = [];
  let subscription: Subscription | undefined;
  /** A host that has never called one of them seen can't tell. The key belongs to the newest one then. */
  let canTell = false;
  const isInFront = ({ isSeen }: Listener) => {
    const answer = isSeen();
    canTell ||= answer;
    return answer;
  };

  return (isSeen: () => boolean, press: () => void) => {
    const listener = { isSeen, press };
    listeners.push(listener);
    isInFront(listener);
    // Anew each time: the phone asks the newest first, and the navigator of each root view listens, too.
    subscription?.remove();
    subscription = subscribe(() => {
      const seen = listeners.findLast(isInFront) ?? (canTell ? undefined : listeners.at(-1));
      seen?.press();
      return seen !== undefined;
    });
    return () => {
      listeners.splice(listeners.indexOf(listener), 1);
      if (listeners.length > 0) return;
      subscription?.remove();
      subscription = undefined;
    };
  };
}
