import { px } from './metrics';

/** A text style; sizes are in the kit's unit. */
export function textStyle(fontSize: number, lineHeight: number) {
  return { fontSize: px(fontSize), lineHeight: px(lineHeight) };
}

export function boldStyle(fontSize: number, lineHeight: number) {
  return { fontWeight: 'bold' as const, ...textStyle(fontSize, lineHeight) };
}
