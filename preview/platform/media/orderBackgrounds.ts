import { svg } from './drawings.ts';

/** The background of an order's header: light shapes on the app's colour. One for the school, one for parents. */
export const orderBackgroundSvg = (kind: 'school' | 'parent') =>
  svg(
    750,
    400,
    `<g fill="#fff" fill-opacity=".16">${
      kind === 'school'
        ? '<rect x="470" y="150" width="360" height="360" rx="40" transform="rotate(-18 650 330)"/><circle cx="90" cy="40" r="150"/>'
        : '<circle cx="640" cy="330" r="210"/><circle cx="420" cy="60" r="90"/><circle cx="60" cy="20" r="160"/>'
    }</g>`,
  );
