/*
 * Asks the language model to update an agent's two state files, scene and spatial, from recent
 * messages and the facts extracted from them. `run` reads both files, builds one question from
 * four parts, and cuts the new contents out of the single reply by tag. A section that is found
 * replaces its whole file, and the next run starts from that.
 */
import { LlmTask } from '../clients/LlmClient'
import { clipStateText, lastOf } from '../texts'
import type { Extracted } from './ExtractMemoryTask'
import { isNothing } from './replies'
import type { Tools } from './Tools'

export const sceneFile = 'SCENE.md'
export const spatialFile = 'SPATIAL.md'

/** Maintains the current scene of a role play, and where its people and things are. */
export class RpStateTask {
  readonly #tools: Tools

  constructor(tools: Tools) {
    this.#tools = tools
  }

  async run(agentId: string, { messages, facts }: Extracted) {
    const { store, llm, config } = this.#tools
    const { rpSceneMaxChars, rpSpatialMaxChars, rpStateMessageMaxChars, rpStateShortMemoryMaxChars } = config()
    const scene = clipStateText(await store.readFile(agentId, sceneFile), rpSceneMaxChars)
    const spatial = clipStateText(await store.readFile(agentId, spatialFile), rpSpatialMaxChars)
    // Oldest first, so that `lastOf` drops the beginning and keeps the newest messages when the
    // limit is exceeded.
    const said = messages.map(({ timestamp, role, content }) => `[${timestamp}] ${role}: ${content}\n`).join('')
    const bullets = facts.map(({ role, content }) => `- [${role}] ${content}`).join('\n')
    const question = [
      `Current SCENE.md:\n${scene}`,
      `Current SPATIAL.md:\n${spatial}`,
      `Recent messages:\n${lastOf(said, rpStateMessageMaxChars)}`,
      `New short-term memory bullets:\n${lastOf(bullets, rpStateShortMemoryMaxChars)}`,
    ]
    const reply = await llm.complete(question.join('\n\n'), LlmTask.rolePlayState)
    if (isNothing(reply)) return
    for (const [tag, file, most] of [
      ['SCENE', sceneFile, rpSceneMaxChars],
      ['SPATIAL', spatialFile, rpSpatialMaxChars],
    ] as const) {
      // A reply with just one of the two tags leaves the other file as it was.
      const section = sectionOf(reply, tag)
      if (section !== undefined) await store.writeFile(agentId, file, clipStateText(section, most))
    }
  }
}

/** Returns the last section with this tag. An empty one clears the file. */
const sectionOf = (reply: string, tag: string): string | undefined =>
  [...reply.matchAll(new RegExp(`<${tag}>([\\s\\S]*?)</${tag}>`, 'gi'))].at(-1)?.[1]?.trim()
