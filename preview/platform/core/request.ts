import type { IncomingHttpHeaders } from 'node:http';

export type Query = Record<string, string | string[]>;

/** One request as it is listed beside the phone. */
export type Asked = {
  method: string;
  /** What follows the service's address. */
  path: string;
  query: Query;
  body: unknown;
  headers: IncomingHttpHeaders;
  /** What only the platform knows of it, such as the code that a text message carried. */
  note?: string;
};
