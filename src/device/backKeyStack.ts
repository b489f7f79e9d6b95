type Subscription = { remove(): void };

/**
 * Several root views are open on top of each other, and the key belongs to the topmost one: a listener below it
 * must not go back in a page that nobody sees.
 */
export function createBackKey(subscribe: (press: () => void) => Subscription) {
  const listeners: (() => void)[] = [];
  let subscription: Subscription | undefined;

  return (listener: () => void) => {
    listeners.push(listener);
    subscription ??= subscribe(() => listeners.at(-1)?.());
    return () => {
      listeners.splice(listeners.indexOf(listener), 1);
      if (listeners.length > 0) return;
      subscription?.remove();
      subscription = undefined;
    };
  };
}
