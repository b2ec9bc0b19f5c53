import type { AppConfigModel, UserModel } from '../../../src/models'

/** What a character needs to stand before others. Here even one picture takes time. */
export const featuredFrom = {
  featuredCharacterPhotoLength: 1,
  featuredCharacterBioLength: 30,
  featuredCharacterDescriptionLength: 300,
  featuredCharacterGreetingLength: 30,
  specialFeaturedCharacterDescriptionLength: {},
} satisfies Partial<AppConfigModel>

/** Whether it has all of that. Its creator decides whether it is. */
export function mayBeFeatured({ promptInfo, shortBio = '', interests = [] }: Partial<UserModel>): boolean {
  const { description = '', hiddenSecret = '', greeting = '' } = promptInfo ?? {}
  return (
    description.length + hiddenSecret.length >= featuredFrom.featuredCharacterDescriptionLength &&
    greeting.length >= featuredFrom.featuredCharacterGreetingLength &&
    shortBio.length >= featuredFrom.featuredCharacterBioLength &&
    interests.length > 0
  )
}
