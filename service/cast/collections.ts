/*
 * Builds a fixed list of themed character collections when the module loads. Each entry passes
 * through one helper, which turns a creator, a title, a description and a space-separated string
 * of ids into a full record, so the entries hold only what differs between them. The result is one
 * exported array in the order written.
 */
import type { CreatorCollectionModel } from '../../src/models'

/**
 * Takes the three display fields from the creator model, so a change to their types there reaches
 * this shape too.
 */
export interface Collection extends Pick<CreatorCollectionModel, 'title' | 'description' | 'public'> {
  collectionId: string
  creator: string
  /**
   * Order can carry meaning: the kitchen collection describes itself as sorted, from quispe to
   * hoshino. The readonly type stops callers from reordering the list in place.
   */
  botIds: readonly string[]
  createdAt: number
  updatedAt: number
}

/**
 * The id comes from creator and title, so "mirelle" with "People who wait" gives
 * "mirelle-people-who-wait". Retitling a collection therefore changes its id, and one creator
 * can't use the same title twice without a clash. Each run of characters other than ASCII letters,
 * digits and underscores becomes one hyphen, so "can’t" turns into "can-t". Ids need exactly one
 * space between them, since a double space would add an empty id. Both timestamps are fixed at 0,
 * which keeps the records identical on every load.
 */
const put = (creator: string, title: string, description: string, ids: string): Collection => ({
  collectionId: `${creator}-${title.toLowerCase().replaceAll(/\W+/g, '-')}`,
  creator,
  title,
  description,
  public: 1,
  botIds: ids.split(' '),
  createdAt: 0,
  updatedAt: 0,
})

/** What the authors of the cast have put together, of their own characters and of each other's. */
export const castCollections: Collection[] = [
  put(
    'mirelle',
    'For a night you can’t sleep',
    'Nobody here will tell you to put the phone away.',
    'isaura arvid underbed juno emre lumi thandeka',
  ),
  put(
    'mirelle',
    'People who wait',
    'For a ship, a flower, a train. They are good company.',
    'isaura emre thandeka lazaro',
  ),
  put(
    'halfmoon',
    'After the happy end',
    'The frog, the fox, the angel. Somebody has to do the washing-up.',
    'anselm ember anoush tamsin villager eluned',
  ),
  put(
    'longago',
    'Would have won the argument',
    'Do not play cards with any of them.',
    'amanirenas zheng musa saintgeorges emilie shonagon',
  ),
  put(
    'pillowtalker',
    'They wrote it down',
    'Lists, travels, complaints about the food.',
    'shonagon battuta hokusai diogenes',
  ),
  put(
    'livingforce',
    'Right too early',
    'Ask them how they knew. Then sit down, it takes a while.',
    'anning baret emilie tycho diogenes',
  ),
  put(
    'nightbus',
    'Last bus home',
    'Whoever is still awake in town. Sound on.',
    'juno zuzana chirag remy lazaro vix ilse fatoumata',
  ),
  put('endgame', 'Smarter than me', 'I feed two of them.', 'pim vix hoshino villager bertil'),
  put(
    'crumbs',
    'Who should cook tonight',
    'In order of how much will be left of the kitchen.',
    'quispe halina bortle ignat hoshino',
  ),
  put('keyring', 'Never tell them a secret', 'Except Ilse. Tell Ilse.', 'ilse safiya jory ludovica fatoumata'),
  put(
    'lastweek',
    'Guides not to follow',
    'I followed all of them. I’m writing from a ditch.',
    'fitch amastan marisol tamar lumi',
  ),
  put(
    'secondpost',
    'Quiet ones',
    'They noticed your new coat. They won’t say so at once.',
    'kwabena arvid beatriz isaura bertil',
  ),
  put('overtime', 'Bad at losing, good at hugs', 'Warm up first.', 'sione chispa ryo rin halina'),
  put('lowearth', 'Not from here', 'Further away than you think, and they still answer.', 'ngozi ktl9 nils florentino'),
  put('socklint', 'Polite horrors', 'They knock.', 'peverell underbed perpetua odile'),
  put('underoath', 'Sworn to something', 'Most of them have forgotten to what.', 'aldith eluned thalassa philippa ryo'),
]
