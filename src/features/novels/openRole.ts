import { personas } from '../../characters'
import type { NovelDetailModel, UserModel } from '../../models'
import { open } from '../../navigation'

/** Whom the reader plays in a novel: one of their personas, or the novel's own role. */
export function roleIn({ enableCustomPersona, novelPersonaId, userRole }: NovelDetailModel) {
  const persona = enableCustomPersona
    ? personas().all?.find(({ personaId }) => personaId === novelPersonaId)
    : undefined
  if (persona) return { name: persona.name, avatarUrl: persona.avatarUrl, brief: persona.description, url: '' }
  return userRole && { ...userRole, brief: userRole.description, url: userRole.standingImageUrl }
}

/** Shows them, like anybody else who takes part. */
export function openRole(novel: NovelDetailModel, story: UserModel) {
  const role = roleIn(novel)
  if (!role) return
  const { name, avatarUrl, brief, url } = role
  const images = url ? [{ url, thumbnailUrl: url }] : []
  const unknown = { characterId: '', voiceId: '', age: 0, seq: 0, backgroundUrl: '', backgroundThumbnailUrl: '' }
  void open('/rolePlayCharacterDetail', { character: { ...unknown, name, avatarUrl, brief, images }, story })
}
