import type { Character } from '../cast/character'
import type { Talk } from '../chats/listening/answer'
import { needsCare } from '../chats/listening/care'
import { needsDistance } from '../chats/listening/toYouth'
import type { Parts } from '../parts'
import { whoIs } from './whoIs'

interface Said {
  byUser: boolean
  text: string
  /** In microseconds, like that of all messages. */
  sendTime?: number
}

export interface SoFar {
  /** The new message, or null if the character goes on by themselves. */
  said: string | null
  history: Said[]
  /** What was remembered for the new message. */
  relevant?: string[]
  /** Whatever else is remembered. */
  lasting?: string[]
}

/** A user, a character, and their chat. */
export interface TalkPartners {
  userId: string
  botId: string
  character: Character
}

type Sources = Pick<Parts, 'accounts' | 'personas' | 'pinnedMemories' | 'saidAges'>

/** What a character knows in a talk, wherever it takes place: whom they talk to, what was said, and what is remembered. */
export function talkFor(
  parts: Sources,
  { userId, botId, character }: TalkPartners,
  { said, history, relevant = [], lasting = [] }: SoFar,
): Talk {
  const { userName, role } = whoIs(parts, userId, botId)
  const pinned = parts.pinnedMemories.get(userId, botId).split('\n')
  const facts = [...new Set([...relevant, ...pinned, ...lasting])].filter(fact => fact.trim())
  const heard = [...history.map(({ text }) => text), said ?? '']
  const earlier = [...facts, ...parts.saidAges.in(userId, botId)]
    .filter(fact => !heard.some(text => text.includes(fact)))
    .reverse()
  const isBefore = ({ sendTime = 0 }: Said) => sendTime / 1000 <= (role?.since ?? 0)
  return {
    voice: character,
    userName,
    persona: role && { ...role, since: earlier.length + history.filter(isBefore).length },
    history: [
      ...earlier.map(text => ({ byUser: true, text, isFact: true })),
      ...history.map(({ byUser, text }) => ({ byUser, text })),
    ],
    facts,
    said,
  }
}

/** Never leave somebody in despair to a language model or to something played, nor a child who is in love. */
export const needsOurWords = (talk: Talk): boolean => needsCare(talk.history, talk.said) || needsDistance(talk)
