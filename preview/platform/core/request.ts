import type { IncomingHttpHeaders } from 'node:http';

export type Query = Record<string, string | string[]>;

/** One request, as `GET /requests` lists it. */
export type PlatformRequest = {
  method: string;
  /** What follows the service's address. */
  path: string;
  query: Query;
  body: unknown;
  headers: IncomingHttpHeaders;
  /** Something that only the platform knows, such as the code in a text message. */
  note?: string;
};
