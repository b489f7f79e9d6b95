/** The texts for coming (1) and leaving (2). */
export const wordsOf = {
  1: { shift: '上课', sign: '签到', exception: '迟到', color: '#7FDB76' },
  2: { shift: '下课', sign: '签退', exception: '早退', color: '#FFCA2C' },
};
