import { pinyinLetters } from './pinyinLetters';

/** Sorts people into letter sections. */
export const PinyinUtil = {
  /** Replaces each Chinese character by the first letter of its pinyin. Other characters stay. */
  getFirstLetter(text?: string | null) {
    if (!text?.trim()) return '';
    return text.replace(/[\u4e00-\u9fa5]/g, (character) => pinyinLetters.charAt(character.charCodeAt(0) - 0x4e00));
  },

  getFirstLetterStr(text?: string | null) {
    const [first = ''] = PinyinUtil.getFirstLetter(text); // `charAt` would return half an emoji
    return first;
  },
};
