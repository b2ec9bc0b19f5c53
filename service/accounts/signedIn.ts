import type { Parts } from '../parts'

/** What an app learns about its user when they have signed in. */
export const signedIn = (
  { profiles, sessions }: Pick<Parts, 'profiles' | 'sessions'>,
  userId: string,
  session: string,
) => ({
  ...profiles.own(userId),
  xmppToken: sessions.messageKeyOf(session),
})
