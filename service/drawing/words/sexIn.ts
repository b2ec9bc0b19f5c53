import { pattern } from '../../chats/listening/words/pattern'

/** An article after another word begins somebody else: "the wife of a man". */
const beginning = pattern('iu')`
  ^\W*
  ((i am|i'm|he's|she's|\p{L}+ is) )?
  (an? )?
  ((?!(?<=\p{L} )an? )[\p{L}\-]+,? ){0,3}?
  ((?<man>man|guy|gentleman)|woman|lady)\b(?!['’]s)
`

/** Who is described by a text that begins with "A tall man". That counts more than what was chosen elsewhere. */
export function sexIn(text: string): 'man' | 'woman' | undefined {
  const found = beginning.exec(text)
  return found ? (found.groups?.man ? 'man' : 'woman') : undefined
}
