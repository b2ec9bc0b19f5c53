import { type Role, roleOf } from '../store/chunks'
import type { Fact } from '../store/MemoryStore'
import type { Said } from '../store/SessionStore'

/** The reply that means "nothing found". */
export const isNothing = (reply: string): boolean => reply.trim() === '.pi'

/** Formats messages for the language model. */
export const conversationOf = (messages: readonly Said[]): string =>
  messages
    .map(({ role, content, isSummary }) => `${role}: ${isSummary ? '[Session summary] ' : ''}${content}\n`)
    .join('')

/** Returns the last block of lines that start with "[user]" or "[assistant]", and ignores the text around it. */
export function bulletsIn(reply: string): string[] {
  const lines = reply.split('\n').map(line => line.trim().replace(/^[-•*] \s*/, ''))
  const said = lines.filter(line => line && line !== '```')
  const end = said.findLastIndex(isBullet) + 1
  const start = said.findLastIndex((line, i) => i < end && !isBullet(line)) + 1
  return said.slice(start, end)
}

const isBullet = (line: string): boolean => roleOf([line]) !== null

export const factsIn = (reply: string): Fact[] =>
  bulletsIn(reply)
    .map(line => ({ role: roleOf([line]) as Role, content: line.replace(/^\[\w+\]\s*/, '') }))
    .filter(({ content }) => content)

/** Returns the first lines that fit. If none does, the first one is cut. */
export function fitting(lines: readonly string[], most: number): string[] {
  let length = -1
  const kept = lines.slice(0, lines.findIndex(line => (length += line.length + 1) > most) >>> 0)
  return kept.length > 0 || !lines[0] ? kept : [lines[0].slice(0, most)]
}
