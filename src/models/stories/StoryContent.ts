import {
  changed,
  code,
  type Field,
  isObject,
  type JsonObject,
  list,
  parseJson,
  type RecordOf,
  record,
  text,
  whole,
} from '../../common/record'
import { RolePlayCharacter, type UserModel } from '../UserModel'
import { WorldTemplate } from './StoryUgcWorld'
import { StoryStyle } from './storyStyle'

/** A piece of what a character says or does: `dialogue`, `action`, `thought` or `delivery`. */
export const StoryUgcIntroPart = record({ type: text('dialogue'), text: text() })
export type StoryUgcIntroPart = RecordOf<typeof StoryUgcIntroPart>

/** A passage of the opening: told by the narrator, or a turn of a character. */
const GreetingBlock = record({
  type: text('narration'),
  text: text(),
  character_id: text(),
  /** Older ones only have this. */
  character_name: text(),
  parts: list(StoryUgcIntroPart),
})
export type GreetingBlock = RecordOf<typeof GreetingBlock>

const Greeting = record({ blocks: list(GreetingBlock) })
/** It may come as JSON text. Older stories only have a text. */
const greeting: Field<RecordOf<typeof Greeting>> = {
  parse(value) {
    const json = typeof value === 'string' ? parseJson(value) : value
    return Greeting.parse(json) ?? { blocks: value ? [GreetingBlock.make({ text: String(value) })] : [] }
  },
  fallback: () => ({ blocks: [] }),
}

export const StoryGender = { none: '', male: 'male', female: 'female', nonBinary: 'non_binary' } as const
export type StoryGender = (typeof StoryGender)[keyof typeof StoryGender]

/** Somebody of the cast, as their author edits them. */
const StoryCharacter = record({ ...RolePlayCharacter.fields, gender: code(StoryGender, StoryGender.none) })
export type StoryCharacter = RecordOf<typeof StoryCharacter>

export const StoryVisibility = { public: 0, private: 1 } as const

/** Everything that the author of a story has written, as the service keeps it. */
export const StoryContent = record(
  {
    visibility: code(StoryVisibility, StoryVisibility.public),
    title: text(),
    brief: text(),
    overview: text(),
    plot: text(),
    /** Who the reader is. */
    userRole: text(),
    /** What must never be forgotten. */
    memory: text(),
    avatarUrl: text(),
    bannerUrl: text(),
    backgroundUrl: text(),
    backgroundThumbnailUrl: text(),
    greeting,
    world: WorldTemplate,
    style: StoryStyle,
    tagIds: list(whole()),
    /** The names of these tags. */
    tags: list(text()),
    /** What readers may see besides the overview and the cast: `plot`, `userRole`, `memory` and `worldId`. */
    publicDetailFields: list(text()),
    characters: changed(list(StoryCharacter), cast => cast.toSorted((a, b) => a.seq - b.seq)),
    /** The scenes, if the author has written any. `service/stories/README.md` tells how. */
    script: text(),
    /** Grows with each change, so that no device overwrites what another one has written. */
    version: whole(),
  },
  ({ rolePlayStyle, ...story }) => ({ ...story, style: rolePlayStyle ?? story.style }),
)
export type StoryContent = RecordOf<typeof StoryContent>

/** What is known of a story: everything to its author, and to others what they may read. */
export const storyOf = ({ rolePlayEditingInfo }: Pick<UserModel, 'rolePlayEditingInfo'>): StoryContent =>
  StoryContent.read(within(within(rolePlayEditingInfo, 'rolePlayInfo'), 'content'))

const within = (json: JsonObject, key: string): JsonObject => {
  const inner = json[key]
  return isObject(inner) ? inner : json
}
