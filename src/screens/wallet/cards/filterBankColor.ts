import type { ImageSourcePropType } from 'react-native';
import { walletImages } from '#/assets/images/wallet';

type Face = { color: readonly [start: string, end: string]; logo?: ImageSourcePropType };

const red = ['#F48488', '#B81C22'] as const;
const green = ['#00ACA1', '#038EAA'] as const;

/** The look of a bank's cards. The first entry whose name is part of the bank's name counts. */
const faces: [name: string, face: () => Face][] = [
  ['中国银行', () => ({ color: red, logo: walletImages.BOCIcon })],
  ['建设银行', () => ({ color: ['#2E87D6', '#2D67D1'], logo: walletImages.CCBIcon })],
  ['工商银行', () => ({ color: red, logo: walletImages.ICBCIcon })],
  ['招商银行', () => ({ color: ['#F48488', '#DC6267'], logo: walletImages.CMBIcon })],
  ['农业银行', () => ({ color: green, logo: walletImages.ABCIcon })],
];

export const filterBankColor = (bankName: string): Face =>
  faces.find(([name]) => bankName.includes(name))?.[1]() ?? { color: green };
