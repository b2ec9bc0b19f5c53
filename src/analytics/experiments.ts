import { experiments } from '../models'
import { appConfig } from '../session'

type Experiments = typeof experiments

const variantOf = (name: string) => appConfig().flagrTests.findLast(test => test.flagrTestName === name)?.variantKey

/** The user's arm of an experiment. Observable. */
export function arm<E extends keyof Experiments>(name: E): Experiments[E][number] {
  const arms: readonly Experiments[E][number][] = experiments[name]
  const variant = variantOf(name)
  return arms.find(arm => arm === variant) ?? arms[0]!
}

/** The maximum length of a message unless something else limits it. The variant's name ends with the number. */
export const messageWordsLimit = (): number =>
  Number(/\d+$/.exec(variantOf('ab_msg_extend') ?? '')?.[0] ?? appConfig().sendMessageWordsLimit)
