import type { ContentResource } from '#/screens/discover/requests';

export type FileGroup = { label: string; files: ContentResource[] };

/** The files that stand alone, and after them those of each label under it, all in their order. */
export function transformFileList(resources: readonly ContentResource[]): FileGroup[] {
  const groups = new Map<string, ContentResource[]>([['', []]]);
  for (const resource of resources) {
    const label = resource.label ?? '';
    groups.set(label, [...(groups.get(label) ?? []), resource]);
  }
  return Array.from(groups, ([label, files]) => ({ label, files }));
}
