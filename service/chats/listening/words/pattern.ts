/** A long regular expression over several lines. Where a line ends, and the blanks around that, don't count; all others do. */
export const pattern =
  (flags = '') =>
  ({ raw }: TemplateStringsArray): RegExp =>
    new RegExp(raw.join('').replaceAll(/\s*\n\s*/g, ''), flags)
