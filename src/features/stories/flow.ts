import { trackWith } from '../../common/track'
import { isWorldBegun, type StoryUgcDraft } from '../../models'

/** Makes a `track` for the events of one visit to the editor. The visit is known by its `flowId`. */
export function storyFlow({ draftId: draft_id, storyId }: StoryUgcDraft, isKnown: boolean, entry_from: string) {
  const flowId = crypto.randomUUID()
  const mode = storyId ? 'edit' : isKnown ? 'resume' : 'create'
  return Object.assign(
    trackWith(() => ({ flow_id: flowId, draft_id, mode, entry_from })),
    { flowId },
  )
}

/** What a story consists of, for events. */
export const storyFigures = (draft: StoryUgcDraft, worldSource: string) => ({
  character_count: draft.characters.length,
  character_image_count: draft.characters.flatMap(({ images }) => images).length,
  intro_block_count: draft.intro.length,
  tag_count: draft.tagIds.length,
  genre_count: draft.style.genres.length,
  has_world: isWorldBegun(draft.world),
  world_source: isWorldBegun(draft.world) ? worldSource : 'none',
  has_cover: draft.coverUrl !== '' && draft.avatarUrl !== '',
  visibility: draft.public ? 'public' : 'private',
  image_source_types: [...new Set(draft.characters.flatMap(({ images }) => images.map(({ source }) => source)))].sort(),
})
