export const initialWindowMetrics = null;
