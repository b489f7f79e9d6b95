/** A signature on the page's pad, which stores a picture of it after each stroke, one after the other. */
export type Signature = {
  /** The picture that came last; "" without one. */
  url: string;
  /** How many are on their way: only the last one holds all strokes. */
  missing: number;
  /** The last one has not come. */
  isIncomplete: boolean;
};

export const unsigned: Signature = { url: '', missing: 0, isIncomplete: false };

export const withStroke = (signature: Signature): Signature => ({ ...signature, missing: signature.missing + 1 });

/** `url` is "" where a stroke could not be stored, and where the pad was cleared. */
export const withPicture = ({ url: before, missing, isIncomplete }: Signature, url: string): Signature => ({
  url: url || before,
  missing: Math.max(missing - 1, 0),
  isIncomplete: missing > 0 ? url === '' : isIncomplete,
});

/** Waits no longer for what is on its way. */
export const withoutRest = (signature: Signature): Signature => ({ ...signature, missing: 0, isIncomplete: true });
