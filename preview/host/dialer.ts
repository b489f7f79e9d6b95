import { tell } from './dialogs.ts';

/** The phone's dialer: a link to a number would leave the page half gone where no program takes it. */
export function playDialer() {
  window.navigation.addEventListener('navigate', (event) => {
    const { protocol, pathname } = new URL(event.destination.url);
    if (protocol !== 'tel:') return;
    event.preventDefault();
    void tell('拨打电话', decodeURIComponent(pathname));
  });
}
