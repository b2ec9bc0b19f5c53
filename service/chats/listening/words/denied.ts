import { pattern } from './pattern'

/** "I don't like chess", "nobody came", "without my dog", in whole words or as it is typed. */
export const isDenied = (text: string): boolean => denial.test(text)
const denial = pattern('i')`
  \b(?:
    not|never|no|none|nobody|nothing|nowhere|neither|nor|without|hardly|barely|except|cannot|
    (?:do|does|did|is|are|was|were|have|has|had|ca|could|wo|would|should|must|need|ai)n['’]?t
  )\b
`
