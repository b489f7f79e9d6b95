/*
 * Builds a world's starting contracts. Dates are counted back from the world's own time, so "ends
 * soon" and "has ended" stay true whenever the preview runs. Each contract combines a shared
 * state, signed or waiting, with the terms of its kind.
 */
import type { World } from '../../core/world.ts';
import { schoolTimeAgo } from '../../school/schoolTime.ts';
import type { Contract } from './records.ts';

/** One signed and one unsigned contract of each kind, and services that end soon or have ended. */
export function seeds(world: World): Contract[] {
  const signed = {
    status: 1,
    contractUrl: `${world.mediaUrl}/production/files/${encodeURIComponent('服务合同')}.pdf`,
  } as const;
  const waiting = { status: 0, contractUrl: '' } as const;

  /** The contract for a camera package that was bought `age` days ago. */
  const service = (
    contractId: number,
    age: number,
    years: number,
    state = signed as typeof signed | typeof waiting,
  ) => ({
    ...state,
    contractId,
    orderId: 9000 + contractId,
    type: 1 as const,
    createTime: schoolTimeAgo(world, age).unix(),
    startTime: schoolTimeAgo(world, age).unix(),
    endTime: schoolTimeAgo(world, age).add(years, 'year').unix(),
    terms: { price: 200_000, count: 16, year: years, amount: 200_000 * years },
  });
  // Device contracts have no `startTime` or `endTime`, since those belong to a camera package's
  // service.
  const purchase = (contractId: number, age: number, state: typeof signed | typeof waiting) => ({
    ...state,
    contractId,
    orderId: 9000 + contractId,
    type: 3 as const,
    createTime: schoolTimeAgo(world, age).unix(),
    terms: { hardware, delivery },
  });
  // Number 12 began 362 days ago for one year, so about three days remain. Number 13 began 800
  // days ago for two years and ended about 70 days ago.
  return [
    service(11, 3, 1, waiting),
    service(12, 362, 1),
    service(13, 800, 2),
    service(14, 100, 1),
    purchase(21, 1, waiting),
    purchase(22, 90, signed),
  ];
}

/**
 * Each `amount` is `count` times `price`, in fen: 2 × 128,000 = 256,000.
 */
const hardware = [
  { name: '考勤一体机', model: 'KQ-10', unit: '台', count: 2, price: 128_000, amount: 256_000, remark: '含支架' },
  { name: '考勤卡', model: 'IC', unit: '张', count: 200, price: 250, amount: 50_000, remark: '' },
];
const delivery = { name: '林慧敏', address: '浙江省杭州市西湖区文三路100号 阳光幼儿园' };
