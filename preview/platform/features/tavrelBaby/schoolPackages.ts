import { refuse } from '../../core/reply.ts';

/** What schools can buy: `passageNum` cameras. Prices are in fen for a year; `display` 0 means no longer on sale. */
export const schoolPackages = [
  { name: '体验版', passageNum: 4, price: 98_000, discountPrice: 0, leastMonths: 12, display: 0 },
  { name: '基础版', passageNum: 8, price: 148_000, discountPrice: 120_000, leastMonths: 12, display: 1 },
  { name: '标准版', passageNum: 16, price: 200_000, discountPrice: 0, leastMonths: 12, display: 1 },
  { name: '旗舰版', passageNum: 32, price: 398_000, discountPrice: 358_000, leastMonths: 18, display: 1 },
  { name: '集团版', passageNum: 64, price: 798_000, discountPrice: 698_000, leastMonths: 24, display: 1 },
].map(({ name, ...terms }, index) => ({ id: index + 1, packageId: 41 + index, packageName: name, ...terms }));

export type SchoolPackage = (typeof schoolPackages)[number];

export const findPackage = (id: number) =>
  schoolPackages.find(({ packageId }) => packageId === id) ?? refuse(400, '该套餐不存在');

export const yearlyPrice = ({ discountPrice, price }: SchoolPackage) => discountPrice || price;
