import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

/**
 * The `x-signature` of a request, computed from its JSON ("{}" if empty) without white space, its `x-timestamp` and the
 * salt.
 */
export const signatureOf = (json: string, timestamp: string, salt: string) =>
  bytesToHex(md5(utf8ToBytes(`${json}${timestamp}${salt}`.replace(/\s/g, ''))))
