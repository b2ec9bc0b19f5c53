/*
 * Builds a filled-in story draft with two characters, an introduction and the texts that describe
 * the plot. It saves nothing itself: `fillStory` stores the result and opens it by its `draftId`.
 * Each call makes new ids and a new number, so repeated calls give separate drafts, though the
 * prose is the same.
 */
import { StoryGender, StoryStyle, StoryUgcCharacter, type StoryUgcDraft, StoryUgcSegment } from '../../models'
import { newStory } from '../../stories'

/** A story with all that is needed to publish it, except for pictures. Its numbers tell several of them apart. */
export function exampleStory(): StoryUgcDraft {
  // Ranges from 1000 to 9999, so it has four digits. The title and both names share it, which
  // shows which characters belong to which story; two stories may still draw the same number.
  const n = 1000 + Math.floor(Math.random() * 9000)
  // Made ahead of the draft because each id is needed twice: as the `localId` of a character and
  // as the `characterLocalId` of that character's turns. If the two differed, a turn would point
  // to nobody.
  const [noah, mira] = [crypto.randomUUID(), crypto.randomUUID()]
  // Makes one segment spoken by a character. Each pair is a type and its text, and the parts keep
  // the order in which they are passed: Noah's turn becomes an action, then dialogue, then
  // delivery. The opening segment of the introduction is not built with this, as it has plain
  // `content` and no speaker.
  const turn = (characterLocalId: string, ...parts: [type: string, text: string][]) =>
    StoryUgcSegment.make({
      localId: crypto.randomUUID(),
      speakerType: 'character',
      characterLocalId,
      parts: parts.map(([type, text]) => ({ type, text })),
    })
  // The new story comes first so that the fields below replace its own, while those not named
  // here, such as `draftId`, stay as `newStory` made them. Spreading it last would undo the
  // example.
  return {
    ...newStory(crypto.randomUUID()),
    title: `The Midnight Archive ${n}`,
    brief: 'A missing map, a locked archive, and two unlikely allies. Uncover the secret before the city wakes.',
    overview:
      'At midnight, a letter leads you to an abandoned archive. An investigator and an archivist each hold half of a lost map, but neither trusts the other. Your choices will decide whom to believe.',
    plot: 'Investigate the disappearance of the city clockmaker. Start at the archive, follow clues to the old station, and discover the hidden workshop. Reveal clues gradually and let the user choose the next lead. The final decision is whether to reveal or protect the secret.',
    userRole:
      "The user is a visiting researcher carrying the clockmaker's last letter. They are free to question either companion and decide which clues to pursue.",
    memory:
      "The clockmaker disappeared three nights ago. The letter bears a blue wax seal. Both companions promised to protect the original map. Remember the user's discoveries, promises, and chosen allies.",
    characters: [
      StoryUgcCharacter.make({
        localId: noah,
        name: `Noah ${n}`,
        age: 28,
        gender: StoryGender.male,
        brief:
          'A patient investigator with a dry sense of humor. He notices small details and hides his concern behind practical advice. He knew the clockmaker and feels responsible for finding him.',
      }),
      StoryUgcCharacter.make({
        localId: mira,
        name: `Mira ${n}`,
        age: 26,
        gender: StoryGender.female,
        brief:
          "A resourceful archivist who loves puzzles and rarely trusts strangers. She knows the archive's secret passages and keeps a notebook of clues. She values honesty more than authority.",
      }),
    ],
    style: StoryStyle.make({ genres: ['MYSTERY', 'FANTASY'], storytellingStyle: 'TENSE_MYSTERY' }),
    intro: [
      StoryUgcSegment.make({
        localId: crypto.randomUUID(),
        content:
          'Rain taps against the archive windows. A lamp flickers above a table covered in maps as you step through the unlocked door.',
      }),
      turn(
        noah,
        ['action', 'He sets a sealed letter on the table.'],
        ['dialogue', 'You must be {{user}}. Did anyone follow you here?'],
        ['delivery', 'His voice is quiet but urgent.'],
      ),
      turn(
        mira,
        ['thought', 'Perhaps this visitor can finally connect the clues.'],
        ['action', 'She turns a torn map toward you.'],
        ['dialogue', 'We have until dawn. Would you rather examine the letter or the map?'],
      ),
    ],
    publicDetailFields: ['overview', 'characters', 'plot', 'userRole', 'memory'],
  }
}
