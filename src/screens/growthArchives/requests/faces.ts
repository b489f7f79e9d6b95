import { listOf, question, rawBody } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** Registers a face to find a child on photos. The school's terminals have separate faces. */
export const faceUpload = (data: { faceUrl: string; studentId: Id | null }) =>
  requestClient({ url: eduUrl`/v1/archives/hrFace/faceUpload`, method: 'post', data });

/** The children of a class, `hasFace` 1 where a face is registered. */
export const getStudentFaceListByClass = question(
  ({ classId }: { classId: Id }) => ({
    url: eduUrl`/v1/archives/hwFrs/studentFaceList`,
    method: 'get',
    params: { classId, platType: '1' },
  }),
  listOf<{ id: Id; name: string; avatar: string; hasFace: number }>,
);

// No screen calls these yet.

export const getStudentFace = question(
  (params: object) => ({ url: eduUrl`/v1/archives/hwFrs/studentFace`, method: 'get', params }),
  rawBody,
);

export const deleteStudentFace = (params: object) =>
  requestClient({ url: eduUrl`/v1/archives/hwFrs/removeFace`, method: 'get', params });
