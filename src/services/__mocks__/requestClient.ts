/** The requests that were sent, for tests that call `vi.mock('#/services/requestClient')`. */
export const sent: { url: string; method: string; params?: object; data?: unknown }[] = [];

export async function requestClient(request: (typeof sent)[0]) {
  sent.push(request);
  return { data: { data: { id: 1 } } };
}
