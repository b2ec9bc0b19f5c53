import { sentencesIn } from '../../src/common/sentencesIn'
import { MessageFrom } from '../../src/models'
import type { Parts } from '../parts'

type Sources = Pick<Parts, 'memories' | 'settings'>

const mostFacts = 200

/** In these experiments, the app keeps what characters remember, and sends it along. */
const isKeptByApp = ({ settings }: Sources): boolean =>
  ['ab_mirabend_vs_self_mem0_ab_test', 'ab_test_mirabend_vs_selfmem0_four_round'].some(
    name => settings.experiments[name] === 'Mirabend',
  )

/** What a character still knows of a user when it was said too long ago to be read again. */
export async function remembered(parts: Sources, userId: string, botId: string): Promise<string[]> {
  if (isKeptByApp(parts)) return []
  // Also while the memory is off, so that it doesn't learn these messages later.
  const facts = await parts.memories.list(userId, botId, MessageFrom.userMsgType, mostFacts)
  return parts.memories.isOn(userId) ? facts.map(({ fact }) => fact) : []
}

/** Leaves out of a message what the user has deleted from the character's memory. */
export function withoutForgotten(parts: Sources, userId: string, botId: string) {
  const forgotten = isKeptByApp(parts) ? [] : parts.memories.forgotten(userId, botId)
  return (messageId: string, text: string): string =>
    forgotten.filter(told => told.messageId === messageId).reduce(withoutFact, text)
}

/** What was put right later is in other words here, so nothing of that message is left. */
const withoutFact = (text: string, { fact }: { fact: string }): string => {
  const left = sentencesIn(fact).reduce((left, sentence) => left.replace(sentence, ''), text)
  return left === text ? '' : left
}
