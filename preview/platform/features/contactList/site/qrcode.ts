import { read } from '../../../core/fields.ts';
import type { Query } from '../../../core/request.ts';
import type { World } from '../../../core/world.ts';
import { qrCode } from '../../../site/qrCode.ts';
import { invitation } from '../invitations.ts';

/** A QR code for the form by which new staff join the school, or a family joins a class; a PNG file. */
export function invitationCode(world: World, query: Query): Buffer {
  const names = Object.entries(read(query, invitation)).filter(([, value]) => value !== undefined);
  const page = names.some(([name]) => name === 'classId') ? 'student' : 'teacher';
  const address = `${world.siteUrl}/invite/${page}?${new URLSearchParams(names as [string, string][])}`;
  return qrCode(address);
}
