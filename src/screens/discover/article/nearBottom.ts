import type { PageScroll } from '#/device/webViewTypes';

/** How far a page is scrolled, and how much room at its end is kept for the ad. */
export type DetailAdMetrics = PageScroll & { bottomInset?: number };

/** How much may be left below, in points. */
const NEAR = 20;

export const normalizeDetailAdHeight = (height: unknown) =>
  typeof height === 'number' && Number.isFinite(height) && height > 0 ? height : 0;

/** Whether the reader has come to the end of the page, but for the room that its ad takes. */
export function isDetailNearBottom(
  { contentHeight, viewportHeight, offsetY, bottomInset }: DetailAdMetrics,
  adHeight: number,
) {
  const isMeasured = [contentHeight, viewportHeight, offsetY].every(Number.isFinite);
  if (!isMeasured || contentHeight < 0 || viewportHeight <= 0) return false;
  const left = contentHeight - Math.max(offsetY, 0) - viewportHeight - normalizeDetailAdHeight(bottomInset);
  return left <= normalizeDetailAdHeight(adHeight) + NEAR;
}
