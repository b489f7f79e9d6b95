import type { PageScroll } from '#/device/webViewTypes';

/** How far a page is scrolled, and how much room at its end is kept for the ad. */
export type DetailAdMetrics = PageScroll & { bottomInset?: number };

/** How far above the end still counts as the end, in points. */
const TOLERANCE = 20;

export const normalizeDetailAdHeight = (height: unknown) =>
  typeof height === 'number' && Number.isFinite(height) && height > 0 ? height : 0;

/** Whether the page is scrolled to its end. The room that is left for the ad doesn't count. */
export function isDetailNearBottom(
  { contentHeight, viewportHeight, offsetY, bottomInset }: DetailAdMetrics,
  adHeight: number,
) {
  const isMeasured = [contentHeight, viewportHeight, offsetY].every(Number.isFinite);
  if (!isMeasured || contentHeight < 0 || viewportHeight <= 0) return false;
  const remaining = contentHeight - Math.max(offsetY, 0) - viewportHeight - normalizeDetailAdHeight(bottomInset);
  return remaining <= normalizeDetailAdHeight(adHeight) + TOLERANCE;
}
