import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

/**
 * The `x-signature` of a request: of its parameters as JSON ("{}" without any), its `x-timestamp` and the salt. White
 * space does not count.
 */
export const signatureOf = (json: string, timestamp: string, salt: string) =>
  bytesToHex(md5(utf8ToBytes(`${json}${timestamp}${salt}`.replace(/\s/g, ''))))
