// Lays the native views out in a browser too: it treats some styles differently, and the preview only shows its result.
import { chromium } from '@playwright/test';
import { chromium as executablePath } from '../../scripts/chromium.ts';
import { WINDOW } from './answers.ts';
import { type Box, childrenOf, isText, layOut, lettersOf, stylesOf } from './layout.ts';
import { allViews, placeOf, type ViewNode } from './views.ts';

/** The CSS that `react-native-web` gives to views, texts, and texts with `numberOfLines`. */
const BASE = `
  body, div { display: flex; flex-direction: column; align-content: flex-start; flex-shrink: 0; position: relative;
    box-sizing: border-box; min-width: 0; min-height: 0; margin: 0; border: 0 solid; scrollbar-width: none }
  body { height: 100vh }
  .text { display: block; font-size: 0 }
  .short { display: -webkit-box; -webkit-box-orient: vertical; max-width: 100%; overflow: hidden }
  i { display: inline-block }`;

const browser = await chromium.launch({ executablePath });
const page = await browser.newPage({ viewport: WINDOW });
await page.setContent(`<style>${BASE}</style>`);

/** Describes the views whose size differs between phone and browser; if there are none, the first one whose place differs. */
export async function differences(shown: ViewNode[]) {
  const phone = layOut(shown);
  const browser = await layOutInBrowser(shown);
  const differing = (...sides: (keyof Box)[]) =>
    [...allViews(shown)].flatMap((view) => {
      const [onPhone, inBrowser] = [phone.get(view.tag), browser.get(view.tag)];
      if (!onPhone || !inBrowser || view.props.display === 'contents') return [];
      const differingSides = sides.filter((side) => Math.abs(onPhone[side] - inBrowser[side]) >= 3);
      return differingSides.length > 0 ? [{ view, onPhone, inBrowser, differingSides }] : [];
    });

  const resized = differing('width', 'height');
  // A view grows with its children: of nested views that differ, only the innermost is the cause.
  const causes = resized.filter(({ view }, place) => {
    const next = resized[place + 1];
    return !next || ![...allViews(view.children)].includes(next.view);
  });
  return (causes.length > 0 ? causes : differing('x', 'y').slice(0, 1)).map(
    ({ view, onPhone, inBrowser, differingSides }) => {
      const sides = differingSides.map(
        (side) => `${side} is ${Math.round(onPhone[side])} on a phone, but ${Math.round(inBrowser[side])} in a browser`,
      );
      return `${sides.join('; ')}: set it in points, or by edges such as \`left\` and \`right\` (${placeOf(view)})`;
    },
  );
}

async function layOutInBrowser(views: ViewNode[]) {
  const boxes = await page.evaluate((html) => {
    document.body.innerHTML = html;
    return Array.from(document.querySelectorAll('[id]'), (each): [number, Box] => {
      const { x, y, width, height } = each.getBoundingClientRect();
      return [Number(each.id), { x, y, width, height }];
    });
  }, htmlOf(views));
  return new Map(boxes);
}

const htmlOf = (views: ViewNode[], parent?: ViewNode): string => views.map((view) => elementOf(view, parent)).join('');

function elementOf(view: ViewNode, parent?: ViewNode) {
  const { numberOfLines: lines } = view.props;
  const style = stylesOf(view, parent).map(({ name, css, value }) => {
    const isLength = typeof value === 'number' && !/^(flex|flexGrow|flexShrink|aspectRatio)$/.test(name);
    return `${css}:${value}${isLength ? 'px' : ''}`;
  });
  if (lines) style.push(`-webkit-line-clamp:${lines}`);
  const start = `<div id="${view.tag}" style="${style.join(';')}"`;
  if (!isText(view)) return `${start}>${htmlOf(childrenOf(view), view)}</div>`;
  const letters = lettersOf(view).map(({ width, height, isBreak }) =>
    isBreak ? '<br>' : `<i style="width:${width}px;height:${height}px"></i>`,
  );
  return `${start} class="text${lines ? ' short' : ''}">${letters.join('')}</div>`;
}
