/** Takes the same time wherever the texts differ. */
export function sameText(a: string, b: string): boolean {
  let difference = a.length ^ b.length
  for (let i = 0; i < b.length; i++) difference |= a.charCodeAt(i) ^ b.charCodeAt(i)
  return difference === 0
}

/** A random text of 256 bits. */
export const newSecret = () =>
  Array.from(crypto.getRandomValues(new Uint8Array(32)), byte => byte.toString(16).padStart(2, '0')).join('')

/** A random number with this many digits, without a leading zero. */
export function randomDigits(count: number): string {
  const least = 10 ** (count - 1)
  const range = least * 9
  const random = crypto.getRandomValues(new BigUint64Array(1))[0]!
  return String(least + Number(random % BigInt(range)))
}
