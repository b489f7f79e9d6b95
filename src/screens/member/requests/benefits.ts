import { listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

export type VipBenefit = {
  title: string;
  content: string;
  logo: string;
  short_title: string;
  swiper_img: string;
  is_collapsed: number;
};

export const getBenefits = question(
  (params: { byLevel: number } = { byLevel: 0 }) => ({ url: eduUrl`/app/v1/vip/benefits`, method: 'get', params }),
  listOf<VipBenefit>,
);

/** `url` "" restores the default picture. */
export const setStartUpImg = (data: { url: string }) =>
  requestClient({ url: eduUrl`/app/v1/vip/vip_benefit/start_up_img`, method: 'put', data });

/** `status`: 1 waiting, 2 exporting, 3 finished, 4 failed. */
export type PhotoExportRecord = { recordId: Id; status: number; createTime: string; fileUrl: string };

export const getExportRecords = question(
  () => ({
    url: eduUrl`/app/v1/vip/vip_benefit/photo-export-records`,
    method: 'get',
  }),
  listOf<PhotoExportRecord>,
);

/** Any `status` but "success" is a refusal. */
export const exportPhotos = () =>
  requestClient<{ status: string }>({ url: eduUrl`/app/v1/vip/vip_benefit/photo-export-records`, method: 'post' });
