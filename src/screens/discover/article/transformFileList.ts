import type { ContentResource } from '#/screens/discover/requests';

export type FileGroup = { label: string; files: ContentResource[] };

/** Groups the files by label, in their order. Files without a label come first. */
export function transformFileList(resources: readonly ContentResource[]): FileGroup[] {
  const groups = new Map<string, ContentResource[]>([['', []]]);
  for (const resource of resources) {
    const label = resource.label ?? '';
    groups.set(label, [...(groups.get(label) ?? []), resource]);
  }
  return Array.from(groups, ([label, files]) => ({ label, files }));
}
