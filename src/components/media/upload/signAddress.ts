import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { StorageCredential } from '#/store/useObsStore';
import { platformTime } from '#/utils/platformTime';

/** The part of a credential that is needed for a signature. */
type Access = Omit<StorageCredential, 'domain' | 'expiresAt'>;

const ALGORITHM = 'TOS4-HMAC-SHA256';

/** Returns a signed address that allows one kind of request to one object, for `seconds`. */
export function signAddress(method: 'GET' | 'PUT' | 'HEAD', key: string, access: Access, seconds = 1800) {
  // An endpoint may include its scheme, like that of a local object store.
  const [, scheme = 'https://', server] = /^(https?:\/\/)?(.*)$/.exec(access.endpoint) ?? [];
  const host = `${access.bucket}.${server}`;
  const path = `/${key.split('/').map(encode).join('/')}`;
  const time = new Date(platformTime()).toISOString().replace(/[-:]|\.\d{3}/g, '');
  const scope = `${time.slice(0, 8)}/${access.region}/tos/request`;

  const parameters = {
    'X-Tos-Algorithm': ALGORITHM,
    'X-Tos-Credential': `${access.accessKeyId}/${scope}`,
    'X-Tos-Date': time,
    'X-Tos-Expires': String(seconds),
    'X-Tos-SignedHeaders': 'host',
    ...(access.sessionToken && { 'X-Tos-Security-Token': access.sessionToken }),
  };
  const query = Object.entries(parameters)
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([name, value]) => `${name}=${encode(value)}`)
    .join('&');

  const request = [method, path, query, `host:${host}\n`, 'host', 'UNSIGNED-PAYLOAD'].join('\n');
  const text = [ALGORITHM, time, scope, bytesToHex(sha256(utf8ToBytes(request)))].join('\n');
  const secret = scope.split('/').reduce(mac, utf8ToBytes(access.secretAccessKey));
  return `${scheme}${host}${path}?${query}&X-Tos-Signature=${bytesToHex(mac(secret, text))}`;
}

const mac = (key: Uint8Array, text: string) => hmac(sha256, key, utf8ToBytes(text));

/** Also encodes five characters that `encodeURIComponent` leaves unchanged: the object store expects that. */
const encode = (text: string) =>
  encodeURIComponent(text).replace(/[!'()*]/g, (char) => `%${char.charCodeAt(0).toString(16).toUpperCase()}`);
