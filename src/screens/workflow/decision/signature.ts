/** A signature by hand. After each stroke, the web page stores a picture of the whole signature. */
export type Signature = {
  /** The URL of the latest picture; "" if there is none. */
  url: string;
  /** How many pictures are still being stored; only the last one has all strokes. */
  pending: number;
  /** The last picture is missing. */
  isIncomplete: boolean;
};

export const unsigned: Signature = { url: '', pending: 0, isIncomplete: false };

export const withStroke = (signature: Signature): Signature => ({ ...signature, pending: signature.pending + 1 });

/** `url` is "" if a picture could not be stored, or if the user has cleared the signature. */
export const withPicture = ({ url: before, pending, isIncomplete }: Signature, url: string): Signature => ({
  url: url || before,
  pending: Math.max(pending - 1, 0),
  isIncomplete: pending > 0 ? url === '' : isIncomplete,
});

/** Stops waiting for pictures that are still being stored. */
export const withoutPending = (signature: Signature): Signature => ({ ...signature, pending: 0, isIncomplete: true });
