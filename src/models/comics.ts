import { code, list, type RecordOf, record, text, whole } from '../common/record'

/** Somebody in a panel. Those whom the user has added have the role "custom", and only a name. */
export const ComicPanelCharacterModel = record({ characterId: text(), role: text('custom'), name: text() })
export type ComicPanelCharacterModel = RecordOf<typeof ComicPanelCharacterModel>

/** What one of the panel's characters says. */
export const ComicDialogueModel = record({ dialogueId: text(), characterId: text(), text: text() })
export type ComicDialogueModel = RecordOf<typeof ComicDialogueModel>

/** A panel of a comic's script, as people see and change it. Everything that is drawn is read from these words. */
export const ComicPanelModel = record({
  panelId: text(),
  characters: list(ComicPanelCharacterModel),
  /** Shown as a caption. */
  narration: text(),
  dialogues: list(ComicDialogueModel),
  /** What happens, which shows in faces, hands and sounds. */
  action: text(),
  /** Where it happens. */
  setting: text(),
  /** What one sees, such as "Isaura up close". */
  description: text(),
})
export type ComicPanelModel = RecordOf<typeof ComicPanelModel>

/** What fits into a script. Texts are counted in letters. */
export const comicLimits = {
  panels: 10,
  characters: 5,
  dialogues: 5,
  name: 50,
  line: 100,
  /** The action and the setting. */
  detail: 100,
  /** The narration and the description. */
  text: 150,
  plot: 1000,
  persona: 500,
} as const

/** The panels as they are drawn: without blank lines, nameless characters and whatever else is empty. */
export const cleanPanels = (panels: readonly ComicPanelModel[]): ComicPanelModel[] =>
  panels
    .map(panel => {
      const characters = panel.characters.map(trimmed).filter(({ name }) => name)
      const isThere = (id: string) => characters.some(({ characterId }) => characterId === id)
      const dialogues = panel.dialogues.map(trimmed).filter(({ text, characterId }) => text && isThere(characterId))
      return { ...trimmed(panel), characters, dialogues }
    })
    .filter(panel => !isPanelEmpty(panel))

export function isPanelEmpty({ characters, dialogues, ...panel }: ComicPanelModel): boolean {
  const texts = [panel.narration, panel.action, panel.setting, panel.description]
  return [...texts, ...characters.map(({ name }) => name), ...dialogues.map(({ text }) => text)].every(
    text => !text.trim(),
  )
}

const trimmed = <T extends object>(values: T): T =>
  Object.fromEntries(
    Object.entries(values).map(([key, value]) => [key, typeof value === 'string' ? value.trim() : value]),
  ) as T

export const ComicScriptStage = {
  scriptPending: 'script_pending',
  scriptGenerating: 'script_generating',
  scriptEditable: 'script_editable',
  imageSubmitting: 'image_submitting',
  imageGenerating: 'image_generating',
  completed: 'completed',
  refunded: 'refunded',
  failed: 'failed',
} as const

export const ComicMode = { memory: 'memory', creative: 'creative' } as const
export type ComicMode = (typeof ComicMode)[keyof typeof ComicMode]

export const ComicColourType = { colorful: 1, blackWhite: 2 } as const
export type ComicColourType = (typeof ComicColourType)[keyof typeof ComicColourType]

/** Light and colours to choose from, with an example. */
export const ComicStyleModel = record({ styleId: text(), name: text(), url: text() })
export type ComicStyleModel = RecordOf<typeof ComicStyleModel>

/** A message that a comic tells. `type` is "user" or "bot". */
export const ComicMemoryModel = record({ messageId: text(), type: text(), content: text() })

/** What the user wants a comic about. */
export const ComicRequestModel = record({
  botId: text(),
  styleId: text(),
  /** What happens, if it isn't what was said in the chat. */
  prompt: text(),
  /** How the user looks, and how the character does. */
  userPersona: text(),
  botPersona: text(),
  color: code(ComicColourType, ComicColourType.colorful),
  from: text('comic'),
  lang: text(),
  mode: code(ComicMode, ComicMode.creative),
  chatContent: list(ComicMemoryModel),
  /** Pictures to follow, if there are any. */
  userRefImage: text(),
  charRefImage: text(),
})
export type ComicRequestModel = RecordOf<typeof ComicRequestModel>

/** A page of a comic. */
export const ComicSeriesPageModel = record({ taskId: text(), url: text(), thumbnailUrl: text() })
export type ComicSeriesPageModel = RecordOf<typeof ComicSeriesPageModel>

/** A comic, which may have many pages. */
export const ComicSeriesModel = record({
  comicSeriesId: text(),
  coverUrl: text(),
  lastTaskId: text(),
  rootTaskId: text(),
  styleId: text(),
  color: code(ComicColourType, ComicColourType.colorful),
  pageCount: whole(),
  updatedAt: whole(),
})
export type ComicSeriesModel = RecordOf<typeof ComicSeriesModel>
