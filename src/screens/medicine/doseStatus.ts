/** The status of a registration. `waiting`: the other side has to agree; `accepted`: the dose must still be given. */
export const doseStatus = { waiting: 1, accepted: 2, given: 3, recalled: 4, refused: 5 } as const;

export const statusInfo: Record<number, { text: string; color: string } | undefined> = {
  [doseStatus.waiting]: { text: '待确认', color: '#FF444F' },
  [doseStatus.accepted]: { text: '待服药', color: '#FF9701' },
  [doseStatus.given]: { text: '已服药', color: '#17C5A6' },
  [doseStatus.recalled]: { text: '已撤回', color: '#999999' },
  [doseStatus.refused]: { text: '已拒绝', color: '#333333' },
};
