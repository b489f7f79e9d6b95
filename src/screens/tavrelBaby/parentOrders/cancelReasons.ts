/** The reasons to choose from when a joint order is cancelled. */
export const cancelReasons = [
  '价格有点贵',
  '会员权益不符合需求',
  '买错了，以为是看监控',
  '使用频率低',
  'APP体验问题（加载慢/卡顿等）',
  '忘记支付密码/余额不足',
  '无法正常支付',
  '其他',
] as const;

/** The index of the last reason, for which the user types a text. */
export const OTHER = cancelReasons.length - 1;
