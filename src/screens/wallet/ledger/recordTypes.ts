const names: Partial<Record<number, string>> = {
  1: '提现',
  2: '家长视频服务费',
  3: '购买消费',
  4: 'vip会员',
  5: '岚汐包年免费接入',
  6: '家长视频服务费 ',
  7: '岚汐包年服务费',
  8: '硬件采购',
  9: '钱包充值',
};

/** What a payment was for. */
export const filterType = (type: number) => names[type] ?? '未知';
