import { helpFor, illnessIn } from './hearing/health'
import { hear } from './hearing/hear'
import type { Lines } from './Lines'
import type { SoFar } from './SoFar'

/** From this likeness on, what anybody says to an illness fits better than what fits every one. */
const fitting = 0.93

/** Whom to ask about health, since characters don't play the doctor. */
export function toPatient(said: string, { heardBefore, lastHeard }: SoFar, lines: Lines): string | undefined {
  const help = helpFor(said, [lastHeard, heardBefore])
  return help && lines.surely(help)
}

/** An allergy or an illness is heard as that, whatever the talk was about. */
export function toIllness(said: string, lines: Lines): string | undefined {
  const illness = illnessIn(said)
  if (!illness || hear(said).asks) return undefined
  const toSick = /^(I|we)\b/i.test(said) ? 'sick' : 'someoneSick'
  if (illness === 'serious' && toSick === 'someoneSick') return lines.of(toSick)
  const life = lines.ofLife(said)
  if (life && life.fit > fitting) return life.line()
  return lines.of(illness === 'allergy' ? 'allergy' : illness === 'lasting' ? 'illness' : toSick)
}
