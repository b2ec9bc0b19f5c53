import { trackWith } from '../../common/track'
import type { StoryUgcDraft } from '../../models'

/** Makes a `track` for the events of one visit to the editor. */
export function storyFlow({ draftId: draft_id, storyId }: StoryUgcDraft, isKnown: boolean, entry_from: string) {
  const flow_id = crypto.randomUUID()
  const mode = storyId ? 'edit' : isKnown ? 'resume' : 'create'
  return trackWith(() => ({ flow_id, draft_id, mode, entry_from }))
}

/** What a story consists of, for events. */
export const storyFigures = (draft: StoryUgcDraft) => ({
  character_count: draft.characters.length,
  character_image_count: draft.characters.flatMap(({ images }) => images).length,
  intro_block_count: draft.intro.length,
  tag_count: draft.tagIds.length,
  genre_count: draft.style.genres.length,
  has_world: draft.world.name !== '',
  has_cover: draft.coverUrl !== '' && draft.avatarUrl !== '',
  visibility: draft.public ? 'public' : 'private',
  image_source_types: [...new Set(draft.characters.flatMap(({ images }) => images.map(({ source }) => source)))].sort(),
})
