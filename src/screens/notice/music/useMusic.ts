import { useRequest } from '../../../components/useRequest';
import type { Id } from '../../../services/serviceAddresses';
import { noticeMusicCategory, noticeMusicList } from '../requests';

export const useMusicCategories = () =>
  useRequest(['noticeMusicCategory'], async () => (await noticeMusicCategory()).data ?? []);

/** All music of one category. */
export const useMusic = (cateId: Id) =>
  useRequest(['noticeMusicList', cateId], async () => (await noticeMusicList({ cateId })).data ?? []);
