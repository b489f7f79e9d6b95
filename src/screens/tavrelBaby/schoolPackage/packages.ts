import type { SchoolPackage, SchoolPackageOrder } from '#/screens/tavrelBaby/requests/schoolPackage';

/** What the page is opened for. */
export const openTypes = { open: 0, renewal: 1, upgrade: 2 };

/** The packages to choose from, at least one. */
export type Offers = readonly [SchoolPackage, ...SchoolPackage[]];

/** In fen. */
export const yearlyPrice = ({ discountPrice, price }: Pick<SchoolPackage, 'discountPrice' | 'price'>) =>
  discountPrice || price;

export const leastYears = ({ leastMonths }: Pick<SchoolPackage, 'leastMonths'>) =>
  Math.max(Math.ceil(leastMonths / 12), 1);

/** The packages that the school can choose from: only its own to renew, only those with more cameras to upgrade. */
export function offersFor<Offered extends Pick<SchoolPackage, 'packageId' | 'passageNum' | 'display'>>(
  openType: number,
  packages: readonly Offered[],
  own?: SchoolPackageOrder['package'],
) {
  const onSale = packages.filter(({ display }) => display === 1);
  return openType === openTypes.renewal
    ? onSale.filter(({ packageId }) => String(packageId) === String(own?.packageId))
    : onSale.filter(({ passageNum }) => passageNum > (own?.passageNum ?? 0));
}

/** One to five years, or more if one of the packages needs more. */
export function yearOptions(packages: readonly Pick<SchoolPackage, 'leastMonths'>[]) {
  const length = Math.max(5, ...packages.map(leastYears));
  return Array.from({ length }, (_, index) => ({ label: `${index + 1}年`, value: index + 1 }));
}
