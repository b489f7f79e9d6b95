import { useEffect, useState } from 'react';
import { isPinyin } from '#/kit';

/** How long letters have to stand still, in ms, to count as a word such as "Amy". */
const WORD_REST = 1000;

export type SearchText = {
  /** What stands in the field. */
  text: string;
  /** What a list is searched by: it follows the text, without the blanks around it, once that stands still. */
  keyword: string;
  type: (text: string) => void;
  /** For the search key: what is typed counts at once. With a text it takes that in its place. */
  submit: (text?: string) => void;
};

/**
 * A search while one types. Letters may be on their way to characters, and a list that followed them would lose its rows:
 * they count after a longer rest.
 */
export function useSearchText(delay = 200): SearchText {
  const [text, setText] = useState('');
  const [keyword, setKeyword] = useState('');
  const typed = text.trim();
  useEffect(() => {
    if (typed === keyword) return;
    const timer = setTimeout(() => setKeyword(typed), isPinyin(keyword, typed) ? WORD_REST : delay);
    return () => clearTimeout(timer);
  }, [typed, keyword, delay]);

  const submit = (wanted = text) => {
    setText(wanted);
    setKeyword(wanted.trim());
  };
  return { text, keyword, type: setText, submit };
}
