/*
 * Prints a submission's page to an A4 PDF, stores it under a random name and returns the stored
 * file's address.
 */
import { randomUUID } from 'node:crypto';
import { read, text } from '../../../core/fields.ts';
import { refuse } from '../../../core/reply.ts';
import type { Query } from '../../../core/request.ts';
import type { World } from '../../../core/world.ts';
import { print } from '../../../site/print.ts';
import { storeObject } from '../../../storage/store.ts';

/** Makes a PDF from the site's own page of a submission. */
export async function formPdf(world: World, query: Query) {
  const { url } = read(query, { url: text('地址') });
  // The prefix reaches up to the question mark, so other pages of the site are refused as well.
  if (!url.startsWith(`${world.siteUrl}/form/pdf?`)) return refuse(400, '只能导出已提交的台账');
  const bytes = (await print(url, { format: 'A4' })) ?? refuse(404, '该提交不存在或已删除');
  return { url: storeObject(world, `/forms/${randomUUID()}.pdf`, bytes, 'application/pdf') };
}
