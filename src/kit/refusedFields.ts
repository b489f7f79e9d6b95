import { createContext, useContext, useEffect, useRef, useState } from 'react';
import type { ScrollViewInstance, ViewInstance } from 'react-native';
import { px } from '#/theme';
import { useScreen } from './overlay/useScreen';

/** The fields of a page that have a problem now. */
export const RefusedFields = createContext<Set<ViewInstance>>(new Set());

/** Returns a ref for the view of a field. While the field has a problem, the page can scroll to it. */
export function useRefusedField(problem?: string) {
  const fields = useContext(RefusedFields);
  const view = useRef<ViewInstance>(null);
  useEffect(() => {
    const field = view.current;
    if (!problem || !field) return undefined;
    fields.add(field);
    return () => void fields.delete(field);
  }, [fields, problem]);
  return view;
}

const pages = new Set<() => void>();

/** Scrolls the page that the user sees to its first field with a problem. */
export function showFirstProblem() {
  for (const show of pages) show();
}

/** For the scroll view of a page: returns its ref, and the set of fields for `showFirstProblem`. */
export function useRefusedFields() {
  const { isFocused } = useScreen();
  const page = useRef<ScrollViewInstance>(null);
  const [fields] = useState(() => new Set<ViewInstance>());
  useEffect(() => {
    if (!isFocused) return undefined;
    const show = () => {
      const content = page.current?.getInnerViewRef();
      if (!content || fields.size === 0) return;
      const first = Math.min(...[...fields].map(topOf));
      page.current?.scrollTo({ y: first - topOf(content) - px(12) });
    };
    pages.add(show);
    return () => void pages.delete(show);
  }, [isFocused, fields]);
  return { page, fields };
}

const topOf = (view: ViewInstance) => view.getBoundingClientRect().top;
