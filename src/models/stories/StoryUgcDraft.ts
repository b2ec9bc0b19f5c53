import { code, flag, id, list, map, maybe, type RecordOf, record, text, whole } from '../../common/record'
import { StoryContent, StoryGender, StoryUgcIntroPart } from './StoryContent'
import { isWorldBegun, StoryUgcWorld } from './StoryUgcWorld'
import { StoryStyle } from './storyStyle'

export const StoryUgcImage = record({
  url: text(),
  thumbnailUrl: text(),
  /** `generate`, `upload` or `library`. */
  source: text('upload'),
  /** The model that has drawn it. */
  model: text(),
})
export type StoryUgcImage = RecordOf<typeof StoryUgcImage>

/** Somebody of a story. The first picture is the main one, from which the face is cut. */
export const StoryUgcCharacter = record({
  localId: id(),
  name: text(),
  age: whole(),
  gender: code(StoryGender, StoryGender.none),
  brief: text(),
  images: list(StoryUgcImage),
  avatarUrl: text(),
})
export type StoryUgcCharacter = RecordOf<typeof StoryUgcCharacter>

/** A passage of the opening. */
export const StoryUgcSegment = record({
  localId: id(),
  /** `narration` or `character`. */
  speakerType: text('narration'),
  characterLocalId: text(),
  /** What the narrator tells. */
  content: text(),
  /** What the character says and does. */
  parts: list(StoryUgcIntroPart),
})
export type StoryUgcSegment = RecordOf<typeof StoryUgcSegment>

/** The passage that is being written. */
export const PendingIntro = record({
  content: text(),
  /** `narration` or the id of a character. */
  speaker: text('narration'),
  /** The passage that it will replace. */
  editingLocalId: text(),
  parts: list(StoryUgcIntroPart),
})
export type PendingIntro = RecordOf<typeof PendingIntro>

/** How the user wants pictures drawn: those of a character, or the cover. */
export const StoryImageSettings = record({
  /** The `imageStyle`. */
  style: maybe(whole()),
  model: text(),
  prompt: text(),
  count: whole(4),
  /** On a cover. */
  includeTitle: flag(),
  characterLocalIds: maybe(list(text())),
})
export type StoryImageSettings = RecordOf<typeof StoryImageSettings>

/** A story while the user writes it, or changes a published one. */
export const StoryUgcDraft = record({
  /** Also identifies the request that publishes it, so that it is only published once. */
  draftId: id(),
  ownerId: text(),
  botId: text(),
  /** Empty until it is published. */
  storyId: text(),
  title: text(),
  brief: text(),
  overview: text(),
  plot: text(),
  userRole: text(),
  memory: text(),
  world: StoryUgcWorld,
  characters: list(StoryUgcCharacter),
  intro: list(StoryUgcSegment),
  style: StoryStyle,
  tags: list(text()),
  tagIds: list(whole()),
  coverUrl: text(),
  avatarUrl: text(),
  public: flag(),
  publicDetailFields: list(text()),
  step: whole(),
  /** In milliseconds. */
  updatedAt: whole(),
  /** What the service knew when the user began to change it. */
  serverContent: maybe(StoryContent),
  /** By `cover`, or the id of a character. */
  imageSettings: map(StoryImageSettings),
  pendingIntro: PendingIntro,
})
export type StoryUgcDraft = RecordOf<typeof StoryUgcDraft>

export const textOf = ({ speakerType, content, parts }: StoryUgcSegment): string =>
  speakerType === 'character' ? parts.map(part => part.text).join('') : content

/** Whether the user has put anything into a draft. */
export function isStoryBegun(draft: StoryUgcDraft): boolean {
  const { title, brief, overview, plot, userRole, memory, coverUrl, avatarUrl, pendingIntro } = draft
  const texts = [title, brief, overview, plot, userRole, memory, coverUrl, avatarUrl, pendingIntro.content]
  const ofCast = draft.characters.flatMap(({ name, brief, gender, avatarUrl, images, age }) => [
    ...[name, brief, gender, avatarUrl, age ? `${age}` : ''],
    ...images.map(({ url }) => url),
  ])
  const hasStyle = JSON.stringify(draft.style) !== JSON.stringify(StoryStyle.make())
  return (
    [...texts, ...ofCast, ...draft.intro.map(textOf)].some(text => text.trim() !== '') ||
    draft.tagIds.length > 0 ||
    isWorldBegun(draft.world) ||
    hasStyle ||
    Object.values(draft.imageSettings).some(({ prompt }) => prompt.trim() !== '')
  )
}
