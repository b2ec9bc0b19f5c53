import { tagGroups } from '../creation/suggestions'

/** Each tag of a story has a number, which never changes, as stories keep it. */
export const storyTags = tagGroups.flatMap(({ data }, group) =>
  data.map((label, i) => ({ id: 1000 * (group + 1) + i, label })),
)
