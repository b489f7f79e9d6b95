import { id, optional, read, text } from '../../core/fields.ts';
import { staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';

/** The QR codes by which new staff join the school, and families join a class. The mobile site renders them. */
export const invitationRoutes = [
  staffRoute('get', '/v1/contact/scan/school/qrCode', ({ world, query }) => ({
    qrCode: codeAddress(world, read(query, schoolFields)),
  })),
  staffRoute('get', '/v1/contact/scan/class/qrCode', ({ world, query }) => ({
    qrCode: codeAddress(world, read(query, { ...schoolFields, ...classFields })),
  })),
];

const schoolFields = { instId: id('学校'), instName: text('学校名称') };
const classFields = { classId: id('班级'), className: text('班级名称') };

/** The fields of an invitation: the school, and for families a class. */
export const invitation = {
  ...schoolFields,
  classId: optional(classFields.classId),
  className: optional(classFields.className),
};

const codeAddress = (world: World, names: Record<string, string | number>) =>
  `${world.siteUrl}/invite/qrcode.png?${new URLSearchParams(Object.entries(names).map(([key, value]) => [key, String(value)]))}`;
