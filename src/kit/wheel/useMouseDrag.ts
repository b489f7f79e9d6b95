import type { RefObject } from 'react';
import type { ScrollViewInstance } from 'react-native';

/** Phones need nothing here: a finger or a mouse scrolls the list by itself. */
export function useMouseDrag(_list: RefObject<ScrollViewInstance | null>) {}
