/** What has been sent, for tests that say `vi.mock('#/services/requestClient')`. */
export const sent: { url: string; method: string; params?: object; data?: unknown }[] = [];

export async function requestClient(request: (typeof sent)[0]) {
  sent.push(request);
  return { data: { data: { id: 1 } } };
}
