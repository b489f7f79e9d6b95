import { panel } from './panel.ts';
import { phone } from './phone.ts';

const { boot } = window;
// A window up to 500 wide is the phone itself; the frame beside the panel is such a window.
if (innerWidth > 500) panel(boot);
else phone(boot);
