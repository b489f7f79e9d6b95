type Code = number | string | null | undefined;

export const leaveTypeFilter = table('-', {
  1: '事假',
  2: '病假',
  3: '其他',
  4: '婚假',
  5: '年假',
  6: '产假',
  7: '出差',
  8: '培训',
  9: '会议',
});
export const leaveApproveStateFilter = table('-', {
  '-2': '已撤销',
  '-1': '提交申请',
  0: '审批中',
  1: '审批通过',
  2: '审批拒绝',
  3: '已撤销',
  4: '已销假',
});
/** The status of a fill-card: an application to add a missing punch. */
export const fillCardStateFilter = table('-', {
  '-1': '提交申请',
  0: '审批中',
  1: '审核通过',
  2: '已撤销',
  3: '审核拒绝',
  4: '已过期',
});

/** How a punch was made. A machine's punch comes with its own description. */
export function checkInSourceFilter(source: Code, machineText?: string | null) {
  return ['0', '2'].includes(String(source)) ? (machineText ?? '') : checkInSource(source);
}
const checkInSource = table('-', { 1: 'app手动打卡', 3: '补签', 4: '点名', 5: '手动修正', 6: '补卡' });

export const filterGender = table('-', { 0: '未知', 1: '男', 2: '女' });

/** Parents' records count the genders from 1, all others from 0. */
export function genderFilter(code: Code, kind = 'parent') {
  return kind === 'parent' ? parentGender(code) : staffGender(code);
}
const parentGender = table('未设置', { 1: '男', 2: '女' });
const staffGender = table('未设置', { 0: '男', 1: '女' });

export const gradeType = table('-', { 1: '托育', 2: '小班', 3: '中班', 4: '大班' });

/** How an order is paid. `transfer`: offline, proved by pictures. `wallet`: the school's. */
export const payBy = { weChat: 1, alipay: 2, transfer: 3, wallet: 4 };
export const payMethodFilter = table('-', { 1: '微信支付', 2: '支付宝支付', 3: '线下支付', 4: '钱包支付' });
export const payStatusFilter = table(undefined, { 0: '未支付', 1: '已支付', 2: '已退款', 3: '已过期', 4: '已取消' });
/** Orders of the device shop. */
export const orderStatusFilter = table(undefined, {
  0: '待审核',
  1: '待出单',
  2: '待发货',
  3: '已发货',
  4: '部分发货',
  5: '已作废',
  6: '已取消',
});
/** Who pays for the delivery of an order of the device shop. */
export const freightPaymentFilter = table('无', {
  1: '收货时自付运费',
  2: '发货时公司代付',
  3: '到公司自提无运费',
});
/** For whom a school opens the video service: for all, for chosen parents, for chosen children, or free of charge. */
export const openedFor = { all: 1, parents: 2, children: 3, free: 4 };
export const openType = table('-', { 1: '按学校开通', 2: '按家长开通', 3: '按学生开通', 4: '免费接入开通' });
/** A child's video service; the screens put the end date after "到期日期". */
export const filterOpenState = table('-', { 1: '未开通', 2: '到期日期', 3: '已过期' });

/** A family member's relation to the child. */
export const relations: Record<string, string> = {
  1: '爸爸',
  2: '妈妈',
  3: '爷爷',
  4: '奶奶',
  5: '外公',
  6: '外婆',
  7: '伯父',
  8: '伯母',
  9: '叔叔',
  10: '婶婶',
  11: '姑父',
  12: '姑母',
  13: '舅舅',
  14: '舅妈',
  15: '姐姐',
  16: '哥哥',
  17: '嫂嫂',
  18: '姨妈',
  19: '姑丈',
  20: '其他亲属',
  21: '其他亲属',
};
export const relationsFilter = table('', relations);
export const relationArray = Object.entries(relations).map(([value, title]) => ({ title, value }));

/** Makes a function that converts a code, a number or a string, to the text that the screens show for it. */
function table<Fallback extends string | undefined>(fallback: Fallback, texts: Record<string, string>) {
  return (code: Code): string | Fallback => texts[String(code)] ?? fallback;
}
