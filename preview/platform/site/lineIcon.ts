import { createRequire } from 'node:module';

/** A line icon of the set "ph" (Phosphor), in the colour of the text around it. */
export function lineIcon(name: string) {
  const { icons }: { icons: Record<string, { body: string }> } = createRequire(import.meta.url)(
    '@iconify-json/ph/icons.json',
  );
  return `<svg viewBox="0 0 256 256" aria-hidden="true">${icons[name]?.body}</svg>`;
}
