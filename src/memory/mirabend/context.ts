/*
 * Builds one prompt text from three memory texts. The rules on priority come first and are there
 * even if all the texts are empty. Then come long-term memory, scene and spatial state, each cut
 * to its own limit from the configuration.
 */
import type { SDKConfig } from './SDKConfig'
import { clipStateText, joinNonEmptyBlocks, truncateHeadTail } from './texts'

export interface ContextResult {
  systemPrompt: string
  /** The relevant memories. */
  memories: string[]
}

/**
 * The contents of the files, not their paths.
 */
interface Files {
  longTerm: string
  scene: string
  spatial: string
}

const priority = `[Context priority]
- The conversation messages passed with this request are the freshest source of truth.
- If the latest messages mention newer information, follow the latest messages.
- If the latest messages do not mention a detail, use the memory and state references below for continuity.
- Treat historical memories as past context, not current scene state, unless the latest messages confirm they still apply.
`
const longTermHeading = `[Long-term memory]
Stable preferences, relationship state, durable world facts, and long-lived facts. This memory may lag behind the latest messages.
`
const sceneHeading = `[Current scene reference]
Current scene reference generated asynchronously. If the latest messages mention a newer scene detail, use the latest messages; otherwise use this reference for continuity.
`
const spatialHeading = `[Current spatial/object reference]
Current locations, object ownership, and spatial relations generated asynchronously. If the latest messages mention newer spatial details, use the latest messages; otherwise use this reference for continuity.
`

/** Formats the memory files for a language model. */
export function contextOf({ longTerm, scene, spatial }: Files, config: SDKConfig): string {
  // Blank text gives an empty block, so that no heading stands without content. The text is
  // already cut when the heading is added, so headings don't count towards the limits and the
  // result can be longer than their sum.
  const block = (heading: string, text: string) => (text.trim() ? heading + text : '')
  return joinNonEmptyBlocks([
    priority,
    block(longTermHeading, truncateHeadTail(longTerm, config.memoryMaxChars)),
    block(sceneHeading, clipStateText(scene, config.rpSceneMaxChars)),
    block(spatialHeading, clipStateText(spatial, config.rpSpatialMaxChars)),
  ])
}
