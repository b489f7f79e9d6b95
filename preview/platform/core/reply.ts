/** An answer that is not JSON. */
export class Reply {
  body: string | Uint8Array;
  type: string;
  status: number;
  headers: Record<string, string>;
  constructor(body: string | Uint8Array, type: string, status = 200, headers: Record<string, string> = {}) {
    this.body = body;
    this.type = type;
    this.status = status;
    this.headers = headers;
  }
}

/** Ends the request with a status and a sentence that the user may read. */
export function refuse(status: number, message: string): never {
  throw new Refusal(status, message);
}

export class Refusal extends Error {
  status: number;
  constructor(status: number, message: string) {
    super(message);
    this.status = status;
  }
}
