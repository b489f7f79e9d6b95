import { pinyinLetters } from './pinyinLetters';

/** Sorts people into letter sections. */
export const PinyinUtil = {
  /** Each Chinese character becomes its letter; all others stay. */
  getFirstLetter(text?: string | null) {
    if (!text?.trim()) return '';
    return text.replace(/[\u4e00-\u9fa5]/g, (character) => pinyinLetters.charAt(character.charCodeAt(0) - 0x4e00));
  },

  getFirstLetterStr(text?: string | null) {
    const [first = ''] = PinyinUtil.getFirstLetter(text); // an emoji whole, where `charAt` gives half of it
    return first;
  },
};
