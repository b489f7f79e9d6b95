import { type PersonKey, userKeyOf } from '../../core/account.ts';
import { id, number, oneOf, optional, read, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, route, staffRoute } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { devices } from '../../school/devices.ts';
import { chosenChild, ownStudent } from '../../school/family.ts';
import type { Student } from '../../school/records.ts';
import { enrolled, school, studentsOf } from '../../school/school.ts';
import { storedFile } from '../../storage/store.ts';
import { facesOn } from './check.ts';
import { type Face, SELF } from './records.ts';
import { makeFaces } from './seeds.ts';

const TERMINAL = 'face terminal';

const faceRegister = perWorld(makeFaces);

export const faceRoutes = [
  route('get', '/v1/contact/faces/status', ({ world }) => ({ status: devices(world).has(TERMINAL) ? 1 : 0 })),
  /** Installs the school's face terminal, or removes it. */
  staffRoute('put', '/v1/contact/faces/status', ({ world, body }) => {
    const { status } = read(body, { status: oneOf('状态', [0, 1]) });
    if (status === 1) devices(world).add(TERMINAL);
    else devices(world).delete(TERMINAL);
  }),

  staffRoute('get', '/v1/contact/faces/stats', ({ world, user }) => ({
    studentStats: countsOf(world, 'child', enrolled(world)),
    staffStats: countsOf(world, 'staff', [...school(world).staff.values()]),
    isSelfEnrolled: ownFaceOf(world, userKeyOf(user)) !== undefined,
  })),

  staffRoute('get', '/v1/contact/faces', ({ world, query }) => {
    const { type, schDeptId } = read(query, { type: oneOf('类型', [1, 2]), schDeptId: optional(id('班级'), 0) });
    const people = (type === 1 ? [...school(world).staff.values()] : studentsOf(world, schDeptId)).map((one) => ({
      id: one.id,
      name: one.name,
      faceUrl: ownFaceOf(world, `${type === 1 ? 'staff' : 'child'} ${one.id}`)?.faceUrl ?? '',
    }));
    return {
      enrolledList: people.filter(({ faceUrl }) => faceUrl),
      unenrolledList: people.filter(({ faceUrl }) => !faceUrl),
    };
  }),

  route('get', '/v1/contact/faces/info', (call) => {
    const { faces } = faceRegister(call.world);
    const child = childOf(call, read(call.query, { studentId: optional(id('学生')) }).studentId);
    const owner = ownerOf(call, child);
    return {
      // A terminal stores a family's faces under the child's card, so the child needs one.
      isNeedBindCard: devices(call.world).has(TERMINAL) && child?.cardList.length === 0 ? 1 : 0,
      faceList: faces.filter((face) => face.owner === owner).map((face) => describeFace(call.world, face)),
    };
  }),

  route('post', '/v1/archives/hwFrs/detectFace', ({ world, body }) => {
    const { image_url } = read(body, { image_url: text('照片') });
    return { faceNum: facesOn(storedFile(world, image_url) ?? refuse(400, '照片不存在')) };
  }),

  route('post', '/v1/contact/faces', (call) => {
    const { studentId, relation, faceUrl } = read(call.body, {
      faceUrl: text('人脸照片'),
      studentId: optional(id('学生')),
      relation: optional(text('关系', 10), ''),
    });
    const child = childOf(call, studentId);
    if (child && !relation) return refuse(400, '请选择关系');
    saveFace(call.world, { owner: ownerOf(call, child), relation: child ? relation : '' }, faceUrl);
  }),
  route('put', '/v1/contact/faces/:id', (call) => {
    const { faceUrl } = read(call.body, { faceUrl: text('人脸照片') });
    saveFace(call.world, findFace(call, call.params.id), faceUrl);
  }),
  route('delete', '/v1/contact/faces', (call) => {
    const { faceId } = read(call.query, { faceId: number('人脸') });
    const { faces } = faceRegister(call.world);
    faces.splice(faces.indexOf(findFace(call, faceId)), 1);
  }),

  // The growth archives recognise a child by the same face.
  route('post', '/v1/archives/hrFace/faceUpload', (call) => {
    const { studentId, faceUrl } = read(call.body, { faceUrl: text('人脸照片'), studentId: optional(id('学生')) });
    const child = childOf(call, studentId) ?? refuse(400, '请选择学生');
    saveFace(call.world, { owner: `child ${child.id}`, relation: SELF }, faceUrl);
  }),
  staffRoute('get', '/v1/archives/hwFrs/studentFaceList', ({ world, query }) => {
    const { classId } = read(query, { classId: id('班级') });
    const rows = studentsOf(world, classId).map(({ id, name, avatar }) => ({
      ...{ id, name, avatar },
      hasFace: ownFaceOf(world, `child ${id}`) ? 1 : 0,
    }));
    return { data: rows };
  }),
];

/** A child's own face, or a member of staff's. */
export const ownFaceOf = (world: World, person: PersonKey) =>
  faceRegister(world).faces.find(({ owner, relation }) => owner === person && ['', SELF].includes(relation));

/** The child of that id. Without an id it is the parent's chosen child, and for staff undefined. */
function childOf(call: Asker, studentId?: number): Student | undefined {
  if (studentId) return ownStudent(call, studentId);
  return call.user.app === 'parent' ? (chosenChild(call.world, call.user) ?? refuse(400, '请先选择孩子')) : undefined;
}

/** Whose list a face is in: the child's, or without one that of the member of staff who asks. */
const ownerOf = ({ user }: Asker, child?: Student): PersonKey => (child ? `child ${child.id}` : userKeyOf(user));

/** Returns the face of that id; refuses a user who may not change it. */
function findFace(call: Asker, faceId: number | string): Face {
  const face = faceRegister(call.world).faces.find(({ id }) => id === Number(faceId));
  if (!face) return refuse(404, '该人脸不存在或已删除');
  const [kind, ownerId = ''] = face.owner.split(' ');
  if (kind === 'child') ownStudent(call, ownerId);
  else if (face.owner !== userKeyOf(call.user)) return refuse(403, '只能修改自己的人脸');
  return face;
}

/** Adds a face, or replaces the one that was there. */
function saveFace(world: World, { owner, relation }: Pick<Face, 'owner' | 'relation'>, faceUrl: string) {
  const { faces, nextId } = faceRegister(world);
  const existing = faces.find((face) => face.owner === owner && face.relation === relation);
  const newFace = { faceUrl, time: world.now().unix(), isUnclear: false };
  if (existing) Object.assign(existing, newFace);
  else faces.push({ id: nextId(), owner, relation, ...newFace });
}

const describeFace = (world: World, { id, relation, faceUrl, time, isUnclear }: Face) => ({
  ...{ id, faceUrl, name: relation, isStudentSelf: relation === SELF },
  // A terminal needs a minute to learn a face.
  status: world.now().unix() < time + 60 ? 0 : isUnclear ? 2 : 1,
});

function countsOf(world: World, kind: 'child' | 'staff', people: { id: number }[]) {
  const totalCount = people.length;
  const unenrolledCount = people.filter(({ id }) => !ownFaceOf(world, `${kind} ${id}`)).length;
  const percent = totalCount ? Math.round(((totalCount - unenrolledCount) / totalCount) * 100) : 0;
  return { percent, totalCount, unenrolledCount };
}
