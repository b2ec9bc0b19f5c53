/** Codes used by the service. */
export const Gender = { unknown: 0, female: 1, male: 2 } as const
/**
 * The union of the object's values, here 0 | 1 | 2. Without `as const` above it would widen to
 * number.
 */
export type Gender = (typeof Gender)[keyof typeof Gender]

export const ShowMeType = { Everyone: 0, Women: 1, Men: 2, NonBinary: 3 } as const
export type ShowMeType = (typeof ShowMeType)[keyof typeof ShowMeType]

/** Who can see a user-made character. */
export const CustomBotStatus = { Unlisted: 0, Private: 1, Public: 2 } as const
export type CustomBotStatus = (typeof CustomBotStatus)[keyof typeof CustomBotStatus]

/**
 * The codes jump from 2 to 30, so look them up by value, not by position. For a code that isn't
 * listed, such as 5, nameOf gives the first name, 'reviewing', so the order of entries matters.
 */
export const ReviewStatus = {
  reviewing: 0,
  approve: 1,
  reject: 2,
  featureRequesting: 30,
  featureRejected: 31,
  featureAccepted: 32,
  featureDelisted: 33,
} as const
export type ReviewStatus = (typeof ReviewStatus)[keyof typeof ReviewStatus]

/**
 * The codes also serve as bit positions in a film style's mask: anime is bit 2, which is 4. A new
 * style needs an entry in styleNames too.
 */
export const BotStyle = { unknown: 0, reality: 1, anime: 2 } as const
export type BotStyle = (typeof BotStyle)[keyof typeof BotStyle]

export const LikeStatus = { unknown: 0, like: 1, unlike: 2 } as const
export type LikeStatus = (typeof LikeStatus)[keyof typeof LikeStatus]

/**
 * The values equal those of LikeStatus, so the compiler accepts one type for the other.
 */
export const PhotoLikeStatus = { noState: 0, like: 1, dislike: 2 } as const
export type PhotoLikeStatus = (typeof PhotoLikeStatus)[keyof typeof PhotoLikeStatus]

export const CardType = { normalCard: 0, adCard: 1 } as const
export type CardType = (typeof CardType)[keyof typeof CardType]

/**
 * Levels start at 1; nameOf would turn a 0 into 'level1'.
 */
export const CreatorLevel = {
  level1: 1,
  level2: 2,
  level3: 3,
  level4: 4,
  level5: 5,
  level6: 6,
  level7: 7,
  level8: 8,
  level9: 9,
  level10: 10,
} as const
export type CreatorLevel = (typeof CreatorLevel)[keyof typeof CreatorLevel]

/** How someone signed in. */
export const AuthChannel = { guest: 0, phone: 1, apple: 2, google: 3, release: 4, email: 5 } as const
export type AuthChannel = (typeof AuthChannel)[keyof typeof AuthChannel]

/** The name of a code, for events and texts. */
export const nameOf = <C extends Record<string, number>>(codes: C, code: number): keyof C & string =>
  Object.keys(codes).find(name => codes[name] === code) ?? Object.keys(codes)[0]!
