import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** A hash, for comparing texts that must not be stored themselves, such as a family's address. */
export const fingerprint = (text: string) => bytesToHex(sha256(utf8ToBytes(text)));
