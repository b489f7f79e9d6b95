import { useEffect, useState } from 'react';
import { isPinyin } from '#/kit';

/** How long Latin letters must stay unchanged, in ms, to count as a word such as "Amy" and not as unfinished pinyin. */
const WORD_DELAY = 1000;

export type SearchText = {
  /** The text in the field. */
  text: string;
  /** What to search for: the text, trimmed and debounced. */
  keyword: string;
  type: (text: string) => void;
  /** For the search key: searches at once, for the typed text or for the `text` that is passed. */
  submit: (text?: string) => void;
};

/**
 * A search that runs while the user types. Latin letters have a longer delay: they may be pinyin that the keyboard is about to
 * turn into characters, and a search for them would empty the list.
 */
export function useSearchText(delay = 200): SearchText {
  const [text, setText] = useState('');
  const [keyword, setKeyword] = useState('');
  const typed = text.trim();
  useEffect(() => {
    if (typed === keyword) return;
    const timer = setTimeout(() => setKeyword(typed), isPinyin(keyword, typed) ? WORD_DELAY : delay);
    return () => clearTimeout(timer);
  }, [typed, keyword, delay]);

  const submit = (submitted = text) => {
    setText(submitted);
    setKeyword(submitted.trim());
  };
  return { text, keyword, type: setText, submit };
}
