import { navigate } from '#/components/navigation/navigate';
import { webUrl } from '#/services/serviceAddresses';
import { growthArchivesSample } from '#/utils/build';

const open = (title: string, link: string, isWithoutLogin = false) =>
  navigate('CommonStack', { screen: 'WebViewScreen', params: { title, link, isForAnyChild: true, isWithoutLogin } });

/** How albums are made: parents and staff fill different pages. */
export const openOperationGuide = (userRole: number) =>
  open('成长档案操作指南', webUrl`/album/guide/operation/?type=${userRole}`);

/** What the printed album is like. */
export const openProductGuide = () => open('相册规格介绍', webUrl`/album/guide/product`);

/** An album that is finished. */
export const openSample = () => open('成长档案样本', growthArchivesSample, true);
