import { navigate } from '#/components/navigation/navigate';
import { webUrl } from '#/services/serviceAddresses';
import { growthArchivesSample } from '#/utils/build';

const open = (title: string, link: string, isWithoutLogin = false) =>
  navigate('CommonStack', { screen: 'WebViewScreen', params: { title, link, isForAnyChild: true, isWithoutLogin } });

/** How to make an album: parents and staff fill in different pages, so each has a guide of their own. */
export const openOperationGuide = (userRole: number) =>
  open('成长档案操作指南', webUrl`/album/guide/operation/?type=${userRole}`);

/** Opens the description of the printed album. */
export const openProductGuide = () => open('相册规格介绍', webUrl`/album/guide/product`);

/** Opens a finished album as a sample. */
export const openSample = () => open('成长档案样本', growthArchivesSample, true);
