const beginning =
  /^\W*(?:(?:i am|i'm|he is|he's|she is|she's) )?(?:an? )?(?:[\p{L}-]+,? ){0,3}?(?:(man|guy|gentleman)|woman|lady)\b(?!['’]s)/iu

/** Who is described by a text that begins with "A tall man". That counts more than what was chosen elsewhere. */
export function sexIn(text: string): 'man' | 'woman' | undefined {
  const found = beginning.exec(text)
  return found ? (found[1] ? 'man' : 'woman') : undefined
}
