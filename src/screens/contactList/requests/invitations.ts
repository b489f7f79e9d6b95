import { question } from '#/services/question';
import { eduUrl, type Id, webUrl } from '#/services/serviceAddresses';

type SchoolName = { instId: Id; instName: string };

type ClassName = { classId: Id; className: string };

/** The code by which staff join the school. */
export const getSchoolQrcode = question(
  (params: SchoolName) => ({ url: eduUrl`/v1/contact/scan/school/qrCode`, method: 'get', params }),
  (code: { qrCode: string }) => code,
);

/** The code by which families join a class. */
export const getClassQrcode = question(
  (params: SchoolName & ClassName) => ({ url: eduUrl`/v1/contact/scan/class/qrCode`, method: 'get', params }),
  (code: { qrCode: string }) => code,
);

/** Either code as a picture, in a "data:image/png;base64," address. */
export const getQRcodeBase64 = question(
  (params: SchoolName & Partial<ClassName>) => ({ url: webUrl`/api/invite/qrcode`, method: 'get', params }),
  ({ data }: { data: string }) => data,
);
