import { requestClient } from '#/services/requestClient';
import { eduUrl } from '#/services/serviceAddresses';

export const sendSms = (data: { reCode: '86'; mobile: string; userType: 1 }) =>
  requestClient({ url: eduUrl`/v1/auth/smsCode`, method: 'post', data, isForAnyChild: true });

/** Fails when the code is wrong. */
export const checkSms = (data: { reCode: '86'; mobile: string; verifyCode: string }) =>
  requestClient({ url: eduUrl`/v1/auth/smsCode`, method: 'patch', data, isForAnyChild: true });
