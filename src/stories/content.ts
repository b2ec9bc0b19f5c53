/*
 * Translates between a draft, as it is edited on the device, and the content that the service
 * keeps. `contentOf` goes one way and `withContent` the other, and `changesIn` compares the first
 * with `serverContent`, the state last read. The comparison is by JSON text, so both sides need to
 * have gone through the same normalising: trimmed texts and the same order of fields.
 */
import {
  type GreetingBlock,
  StoryContent,
  type StoryUgcDraft,
  StoryUgcImage,
  type StoryUgcSegment,
  StoryVisibility,
  templateOf,
  worldFrom,
} from '../models'

/** Records that were read have their fields in the same order. */
export const isSame = (one: unknown, other: unknown): boolean => JSON.stringify(one) === JSON.stringify(other)

/** What a draft says, as the service keeps it. */
export function contentOf(draft: StoryUgcDraft): StoryContent {
  const { title, brief, overview, plot, userRole, memory, coverUrl, avatarUrl, serverContent: known } = draft
  const { style, tagIds, tags, publicDetailFields } = draft
  const { name, basicInfo, rules, backgroundKnowledge } = templateOf(draft.world)
  // `known` comes first, so that fields which a draft doesn't have keep the service's values
  // instead of looking changed.
  return StoryContent.read({
    ...known,
    visibility: draft.public ? StoryVisibility.public : StoryVisibility.private,
    title: title.trim(),
    brief: brief.trim(),
    overview: overview.trim(),
    plot: plot.trim(),
    userRole: userRole.trim(),
    memory: memory.trim(),
    avatarUrl: avatarUrl || coverUrl,
    bannerUrl: coverUrl,
    backgroundUrl: coverUrl,
    backgroundThumbnailUrl: known?.backgroundUrl === coverUrl ? known.backgroundThumbnailUrl : '',
    greeting: { blocks: draft.intro.map(blockOf) },
    world: { name, basicInfo, rules, backgroundKnowledge },
    ...{ style, tagIds, tags, publicDetailFields },
    characters: draft.characters.map(({ localId, images, ...person }) => {
      // The first picture is the character's background, and reordering the pictures therefore
      // changes it.
      const [main] = images
      // Matched by id, not by position, so a character keeps its other fields at the service when
      // the cast is reordered.
      const before = known?.characters.find(({ characterId }) => characterId === localId)
      return {
        ...before,
        ...person,
        characterId: localId,
        name: person.name.trim(),
        brief: person.brief.trim(),
        backgroundUrl: main?.url ?? '',
        backgroundThumbnailUrl: main?.thumbnailUrl ?? '',
        images: images.map(({ url, thumbnailUrl }) => ({ url, thumbnailUrl })),
      }
    }),
  })
}

/**
 * A passage's `localId` is left out, so two intros that say the same compare as equal whatever
 * their ids.
 */
const blockOf = ({ speakerType, characterLocalId, content, parts }: StoryUgcSegment): GreetingBlock =>
  speakerType === 'character'
    ? { type: 'character', text: '', character_id: characterLocalId, character_name: '', parts }
    : { type: 'narration', text: content.trim(), character_id: '', character_name: '', parts: [] }

/** The draft with other content. */
export function withContent(draft: StoryUgcDraft, content: StoryContent): StoryUgcDraft {
  // The service's background becomes the cover, the reverse of `contentOf`, which writes the cover
  // to both banner and background.
  const { title, brief, overview, plot, userRole, memory, avatarUrl, backgroundUrl: coverUrl } = content
  const { style, tagIds, tags, publicDetailFields, greeting, world, characters, visibility } = content
  // Taken from the whole cast, so a picture is found by its URL even if it now belongs to another
  // character.
  const images = draft.characters.flatMap(person => person.images)
  return {
    ...draft,
    ...{ title, brief, overview, plot, userRole, memory, avatarUrl, coverUrl, style, tagIds, publicDetailFields },
    tags: tagIds.map((id, i) => tags[i] || `#${id}`),
    world: worldFrom(world),
    public: visibility === StoryVisibility.public,
    characters: characters.map(({ characterId: localId, name, age, gender, brief, avatarUrl, ...person }) => ({
      ...{ localId, name, age, gender, brief, avatarUrl },
      // Only the device knows where a picture comes from.
      images: person.images.map(image => images.find(({ url }) => url === image.url) ?? StoryUgcImage.make(image)),
    })),
    // Its passages keep their ids, as one of them may be open.
    intro: isSame(greeting.blocks, draft.intro.map(blockOf))
      ? draft.intro
      : greeting.blocks.map(block => segmentOf(block, characters)),
  }
}

/**
 * Makes a passage with a new id, so it suits blocks that replace the intro, not ones that are
 * unchanged.
 */
function segmentOf(
  { type, text, character_id, character_name, parts }: GreetingBlock,
  cast: StoryContent['characters'],
): StoryUgcSegment {
  const isSpoken = type === 'character'
  // A block without an id may still name its speaker. With one Tom in the cast, "Tom" gives his
  // id; with two, or none, the speaker stays empty rather than being guessed.
  const named = cast.filter(({ name }) => name.trim() === character_name.trim())
  return {
    localId: crypto.randomUUID(),
    speakerType: isSpoken ? 'character' : 'narration',
    characterLocalId: isSpoken ? character_id || (named.length === 1 ? named[0]!.characterId : '') : '',
    content: isSpoken ? '' : text,
    parts: isSpoken ? parts : [],
  }
}

/** What the user has changed since the service's content was read. */
export function changesIn(draft: StoryUgcDraft): Partial<StoryContent> {
  const { serverContent: before } = draft
  const now = contentOf(draft)
  // Without `serverContent` there is nothing to equal, so all fields that have a value count as
  // changed.
  const isChanged = ([key, value]: [string, unknown]) => !isSame(value, before?.[key as keyof StoryContent])
  return Object.fromEntries(Object.entries(now).filter(isChanged)) as Partial<StoryContent>
}
