const words = new Intl.Segmenter(undefined, { granularity: 'word' })

/** Breaks a title into as few lines as fit, all about as long as each other. Also where no spaces are written. */
export function inLines(title: string, widest: number, widthOf: (text: string) => number): string[] {
  const pieces = [...words.segment(title)].map(({ segment }) => segment)
  const within = (limit: number) => {
    const lines = ['']
    for (const piece of pieces) {
      const longer = lines.at(-1)! + piece
      if (widthOf(longer.trim()) <= limit || !lines.at(-1)!.trim()) lines[lines.length - 1] = longer
      else lines.push(piece)
    }
    return lines.map(line => line.trim()).filter(Boolean)
  }
  let lines = within(widest)
  for (let limit = widest; limit > widest / 3; limit *= 0.95) {
    const narrower = within(limit)
    if (narrower.length > lines.length || narrower.some(line => widthOf(line) > limit)) break
    lines = narrower
  }
  return lines
}
