/*
 * Describes each step of the character editor as data: its title, its events and the condition for
 * going on. The conditions are functions of the logic and keep no state, so they give the current
 * answer whenever they are called. Because `steps` is a `Record` over `CreateBotStep`, a new step
 * name does not compile until it has an entry here.
 */
import type { PlainTextKey } from '../../i18n'
import type { CreateBotLogic } from './CreateBotLogic'
import { dialogueIn, isWhole } from './chatStyle/exampleDialogue'

/** By their names in events. */
export type CreateBotStep =
  | 'profile'
  | 'generatePhoto'
  | 'addDetails'
  | 'visibility'
  | 'name'
  | 'identity'
  | 'gender'
  | 'voice'
  | 'tags'
  | 'bio'
  | 'prompt'
  | 'style'

interface Step {
  title: PlainTextKey
  /** The event when it is shown. */
  event: StepEvent
  /** The event when the user is done with it. */
  doneEvent?: 'CreateBotTagsClick' | 'CreateBotBioClick' | 'CreateBotVoiceClick'
  /** Whether the user may go on. By default, they always may. */
  isDone?: (logic: CreateBotLogic) => boolean
}

type StepEvent =
  | 'CreateBotProfileShow'
  | 'AIGenerateShow'
  | 'CreateBotAddDetailsShow'
  | 'CreateBotVisibilityShow'
  | 'CreateBotNameShow'
  | 'CreateBotIdentityShow'
  | 'CreateBotGenderShow'
  | 'CreateBotVoiceShow'
  | 'CreateBotTagsShow'
  | 'CreateBotBioShow'
  | 'CreateBotPromptShow'
  | 'CreateBotStyleShow'

/**
 * Makes a condition that holds if every given field has text besides spaces and is not refused. A
 * greeting of three spaces thus blocks the whole `prompt` step, even if the other two fields are
 * fine.
 */
const isWritten =
  (...fields: ('name' | 'identity' | 'description' | 'greeting' | 'hiddenSecret')[]) =>
  ({ form }: CreateBotLogic) =>
    fields.every(field => form.text(field).trim() !== '' && !form.refusalOf(field))

/** The steps in which a character is made, and those in which one thing about them is changed. */
export const steps: Record<CreateBotStep, Step> = {
  profile: { title: 'createYourCharacter', event: 'CreateBotProfileShow', isDone: ({ form }) => form.hasPictures },
  generatePhoto: {
    title: 'charactersLook',
    event: 'AIGenerateShow',
    // An upload needs its pictures in the form already; otherwise the wish has to be ready for
    // drawing.
    isDone: ({ photos, form }) => (photos.isUploading ? form.hasPictures : photos.wish.canGenerate),
  },
  addDetails: {
    title: 'addCharacterDetails',
    event: 'CreateBotAddDetailsShow',
    // The `voice` step has no condition of its own, so a missing voice is caught here.
    isDone: ({ form }) => !form.unfinished && form.bot.voiceId !== '',
  },
  visibility: { title: 'visibility', event: 'CreateBotVisibilityShow' },
  name: { title: 'characterName', event: 'CreateBotNameShow', isDone: isWritten('name') },
  identity: { title: 'identity', event: 'CreateBotIdentityShow', isDone: isWritten('identity') },
  gender: { title: 'gender', event: 'CreateBotGenderShow' },
  voice: { title: 'voice', event: 'CreateBotVoiceShow', doneEvent: 'CreateBotVoiceClick' },
  tags: { title: 'tags', event: 'CreateBotTagsShow', doneEvent: 'CreateBotTagsClick' },
  bio: {
    title: 'bio',
    event: 'CreateBotBioShow',
    doneEvent: 'CreateBotBioClick',
    // Unlike `isWritten`, this does not ask for text; only a refusal blocks.
    isDone: ({ form }) => !form.refusalOf('shortBio'),
  },
  prompt: {
    title: 'characterDefinition',
    event: 'CreateBotPromptShow',
    isDone: isWritten('description', 'greeting', 'hiddenSecret'),
  },
  style: {
    title: 'conversationalStyle',
    event: 'CreateBotStyleShow',
    // The text itself must be accepted, and the dialogue read from it must also be whole.
    isDone: ({ form }) => !form.refusalOf('history') && isWhole(dialogueIn(form.text('history'))),
  },
}
