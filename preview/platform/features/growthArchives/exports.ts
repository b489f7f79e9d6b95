import { id, list, read } from '../../core/fields.ts';
import { staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { print } from '../../site/print.ts';
import { storeObject } from '../../storage/store.ts';
import { findArchive, growthArchives } from './growthArchives.ts';
import type { Archive, PdfExport } from './records.ts';

/** Albums as PDF files. */
export const archiveExportRoutes = [
  /** Returns the file's address. If there is no file of the album's current state, it starts making one and returns nothing. */
  staffRoute('get', '/v1/archives/growthRecord/archiveExport', ({ world, ...call }) => {
    const archive = findArchive({ world, ...call }, call.query);
    const pdf = archive.export;
    if (pdf?.status === 1 && pdf.changeTime === archive.changeTime) return { data: { url: pdf.url } };
    if (pdf?.status !== 3) void makePdf(world, archive);
    return {};
  }),
  staffRoute('get', '/v1/archives/growthRecord/archiveExportStatus', (call) => {
    const { export: pdf } = findArchive(call, call.query);
    return { data: pdf ? { mid: pdf.id, status: pdf.status } : { status: 0 } };
  }),
];

async function makePdf(world: World, archive: Archive) {
  const { changeTime } = archive;
  const pdf: PdfExport = { id: growthArchives(world).nextId(), status: 3, changeTime };
  archive.export = pdf;
  try {
    const bytes = await print(`${world.siteUrl}/album?archivesId=${archive.id}`, { width: '670px', height: '948px' });
    if (!bytes) throw new Error(`There is no album ${archive.id}`);
    pdf.url = storeObject(world, `/albums/${pdf.id}.pdf`, bytes, 'application/pdf');
    pdf.status = 1;
  } catch (error) {
    console.error(error);
    pdf.status = 2;
  }
}

/** The service that exports many albums at once. It only accepts the request: the files don't come back to the app. */
export function acceptBatch(body: unknown) {
  const { archivesIds } = read(body, { archivesIds: list('档案', id('档案')) });
  return archivesIds.length > 0 ? { accepted: archivesIds.length } : {};
}
