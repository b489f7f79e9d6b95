const states: Partial<Record<number, { text: string; color: string }>> = {
  0: { text: '待审核', color: '#FF7B7B' },
  1: { text: '待审核', color: '#FF7B7B' },
  2: { text: '已完成', color: '#999999' },
  3: { text: '已驳回', color: '#999999' },
  4: { text: '待打款', color: '#4D7BFF' },
  5: { text: '打款中', color: '#E2B42A' },
  [-1]: { text: '打款失败', color: '#FF7B7B' },
};

/** The text for the status of a withdrawal, and the colour of its tag. */
export const stateFilter = (status: number) => states[status] ?? { text: '-', color: '#FF7B7B' };

export const REJECTED = 3;
