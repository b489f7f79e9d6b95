import type { Way } from '../preview/platform/feature.ts';
import { features } from '../preview/platform/features/index.ts';
import { stackLink } from '../src/utils/links.ts';

const ways: Record<string, Record<string, Way>> = Object.assign({}, ...features.map(({ walk }) => walk));

/** Whose phone shows a screen, and by which link. `preview` is where the preview is. */
export function wayTo(stack: string, screen: string, preview: string) {
  const { as = 'teacher', from = screen } = ways[stack]?.[screen] ?? {};
  const { params } = ways[stack]?.[from] ?? {};
  const link = stackLink(stack as 'CommonStack', from as 'TextEditScreen', params);
  return { as, link: link.replace(encodeURIComponent('<preview>'), encodeURIComponent(new URL(preview).origin)) };
}
