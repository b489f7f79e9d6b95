export const springConfig = {
  stiffness: 1000,
  damping: 500,
  mass: 3,
  overshootClamping: true,
  restDisplacementThreshold: 0.01,
  restSpeedThreshold: 0.01,
};

/** For fades: `curve` holds the control points of a Bézier curve. */
export const timingConfig = { duration: 250, curve: [0.25, 0.1, 0.25, 1] } as const;
