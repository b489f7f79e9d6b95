import { afterEach, expect, test } from 'vitest';
import { getOverlays, overlaysOf, pressOverlayBack, removeOverlay, showOverlay } from './overlays';
import { closeRoot, inRoot, openRoot, setCurrentRoot } from './rootViews';

const below = Symbol('below');
const above = Symbol('above');
const shownIn = (root: symbol) => overlaysOf(root).map((entry) => entry.node);

afterEach(() => {
  closeRoot(above);
  closeRoot(below);
  for (const { id } of getOverlays()) removeOverlay(id);
});

test('an overlay opens in the root view that was mounted or touched last, or in the one that requests it', () => {
  openRoot(below);
  openRoot(above);
  showOverlay('to the last mounted');
  setCurrentRoot(below);
  showOverlay('to the touched');
  showOverlay('to the named', { root: above });
  inRoot(above, () => showOverlay('to that of inRoot'));
  closeRoot(below);
  showOverlay('to the remaining');
  expect(shownIn(above)).toEqual(['to the last mounted', 'to the named', 'to that of inRoot', 'to the remaining']);
  expect(shownIn(below)).toEqual([]);
});

test('a toast stays above later overlays, and moves to the root view below when its own closes', () => {
  openRoot(below);
  openRoot(above);
  const toast = showOverlay('toast', { layer: 'toast' });
  showOverlay('sheet');
  expect(shownIn(above)).toEqual(['sheet', 'toast']);
  closeRoot(above);
  showOverlay('late sheet', { root: above });
  showOverlay('late toast', { root: above, layer: 'toast' });
  expect(shownIn(below)).toEqual(['toast', 'late toast']);
  toast.remove();
  expect(shownIn(below)).toEqual(['late toast']);
});

test('a toast that is shown before any root view exists appears in the first one', () => {
  showOverlay('early', { layer: 'toast' });
  openRoot(below);
  expect(shownIn(below)).toEqual(['early']);
});

test('the back key goes to the topmost overlay of the current root view that handles or blocks it', () => {
  const pressed: string[] = [];
  openRoot(below);
  showOverlay('hidden', { onBack: () => pressed.push('hidden') });
  openRoot(above);
  expect(pressOverlayBack()).toBe(false);

  showOverlay('sheet', { onBack: () => pressed.push('sheet') });
  const blocking = showOverlay('blocking', { modal: true });
  showOverlay('toast', { layer: 'toast' });
  expect(pressOverlayBack()).toBe(true);
  expect(pressed).toEqual([]);
  blocking.remove();
  expect(pressOverlayBack()).toBe(true);
  expect(pressed).toEqual(['sheet']);
});

test('a hidden overlay doesn’t get the back key, and can return above overlays that were shown meanwhile', () => {
  const pressed: string[] = [];
  openRoot(below);
  const sheet = showOverlay('sheet', { modal: true, onBack: () => pressed.push('sheet') });
  sheet.update({ isHidden: true });
  expect(pressOverlayBack()).toBe(false);
  showOverlay('modal', { modal: true, onBack: () => pressed.push('modal') });
  sheet.update({ isHidden: false });
  sheet.raise();
  expect(shownIn(below)).toEqual(['modal', 'sheet']);
  pressOverlayBack();
  expect(pressed).toEqual(['sheet']);
});
