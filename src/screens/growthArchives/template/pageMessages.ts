import type { Id } from '#/services/serviceAddresses';
import { readRecord } from '#/utils/readRecord';

/**
 * What an element of a hosted template page wants from the user. `editId` is the element's name among all such pages ("8-4").
 * The new value is sent back with `id`.
 */
export type EditRequest = { id: Id; editId: string } & (
  | { kind: 'picture'; width: number; height: number }
  | { kind: 'text'; text: string; maxLength?: number }
  | { kind: 'film' }
);

export function readEditRequest(message: Record<string, unknown>): EditRequest | undefined {
  const { id, editId, type, mediaType, source, text, width, height, maxLength } = message;
  if (typeof id !== 'string' && typeof id !== 'number') return undefined;
  const element = { id, editId: String(editId ?? '') };
  if (mediaType === 'video') return { ...element, kind: 'film' };
  if (type === 'image' || source) {
    const size = { width: Number(width), height: Number(height) };
    return size.width > 0 && size.height > 0 ? { ...element, kind: 'picture', ...size } : undefined;
  }
  if (type !== 'text' && !text) return undefined;
  return { ...element, kind: 'text', text: String(text ?? ''), maxLength: Number(maxLength) || undefined };
}

/** The whole content of the page, if the message says that something has changed; otherwise undefined. */
export function changedContent({ modify, data }: Record<string, unknown>): object | undefined {
  if (modify !== true) return undefined;
  return readRecord(typeof data === 'string' ? data : JSON.stringify(data));
}
