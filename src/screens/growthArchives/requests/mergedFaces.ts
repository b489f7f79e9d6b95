import { question, rawBody } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl } from '#/services/serviceAddresses';

// Pictures that are made from a face and a template. No screen asks for them yet.

export const AITemplateList = question(
  (params: object) => ({ url: eduUrl`/app/v1/growth/frs-merge/templates`, method: 'get', params }),
  rawBody,
);

export const AIGenerate = (data: object) =>
  requestClient({ url: eduUrl`/v1/archives/hwFrs/mergeFace`, method: 'post', data });

export const AIRecordList = question(
  (params: object) => ({ url: eduUrl`/app/v1/growth/frs-merge/records`, method: 'get', params }),
  rawBody,
);

export const createAIRecord = (data: object) =>
  requestClient({ url: eduUrl`/app/v1/growth/frs-merge/records`, method: 'post', data });
