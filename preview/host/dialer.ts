import { showMessage } from './dialogs.ts';

/** Shows a dialog for links to phone numbers: on a computer without a program for them, the link would break the page. */
export function simulateDialer() {
  // Workaround: Safari has `navigation` only since 26.2. Remove the `?` when nobody uses an older one.
  window.navigation?.addEventListener('navigate', (event) => {
    const { protocol, pathname } = new URL(event.destination.url);
    if (protocol !== 'tel:') return;
    event.preventDefault();
    void showMessage('拨打电话', decodeURIComponent(pathname));
  });
}
