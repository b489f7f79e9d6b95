type Subscription = { remove(): void };
type Listener = { isVisible: () => boolean; press: () => void };

/** Several root views are open at once: the back key goes only to the one that the user sees. */
export function createBackKey(subscribe: (press: () => boolean) => Subscription) {
  const listeners: Listener[] = [];
  let subscription: Subscription | undefined;
  /** Whether the host reports which root view is visible. If it never does, the key goes to the newest one. */
  let hasReported = false;
  const isInFront = ({ isVisible }: Listener) => {
    const answer = isVisible();
    hasReported ||= answer;
    return answer;
  };

  return (isVisible: () => boolean, press: () => void) => {
    const listener = { isVisible, press };
    listeners.push(listener);
    isInFront(listener);
    // Subscribes again each time: the system calls the newest listener first, and each root view's navigator also listens.
    subscription?.remove();
    subscription = subscribe(() => {
      const visible = listeners.findLast(isInFront) ?? (hasReported ? undefined : listeners.at(-1));
      visible?.press();
      return visible !== undefined;
    });
    return () => {
      listeners.splice(listeners.indexOf(listener), 1);
      if (listeners.length > 0) return;
      subscription?.remove();
      subscription = undefined;
    };
  };
}
