import type { RefObject } from 'react';
import type { ScrollViewInstance } from 'react-native';

/** A finger scrolls by itself; so does a mouse on a phone. */
export function useMouseDrag(_list: RefObject<ScrollViewInstance | null>) {}
