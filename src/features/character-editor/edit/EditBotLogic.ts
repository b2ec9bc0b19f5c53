/*
 * Edits an existing character by holding two states side by side: the one last received from the
 * service, and the form that the user changes. The difference between them decides whether leaving
 * needs a question and what a save sends. Newer states come from a lookup on opening, from change
 * events and from the answer to a save; each goes through `renew`, which moves the basis of
 * comparison without losing edits. The single steps are edited on the creation page, which is
 * handed this same form.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../../api'
import {
  botDrafts,
  characterGone,
  characters,
  offerToFeature,
  ownCharacterChanged,
  ownCharacterGone,
} from '../../../characters'
import { track } from '../../../common/track'
import { deleteCharacter, updateCharacter } from '../../../contract'
import { t } from '../../../i18n'
import { botEventParams, CustomBotStatus, nameOf, type UserModel } from '../../../models'
import { beforeBack, closePage, navigation, open, transitionTime } from '../../../navigation'
import { busy, confirmWithReason, toast, waitsForCall } from '../../../ui'
import { confirmDiscard } from '../askHowToLeave'
import { CharacterForm, changed } from '../CharacterForm'
import { submission } from '../publish'
import type { CreateBotStep } from '../steps'
import { voices } from '../voices/voices'

interface EditBotPageArgs {
  bot: UserModel
  /** The place where the user came from, by its name in events. */
  from: string
  /** Also opens the step with their pictures. */
  toPhotos?: boolean
}
declare module '../../../navigation' {
  interface Routes {
    '/editBotPage': EditBotPageArgs
  }
}

/** Changes one of the user's characters. */
export class EditBotLogic {
  /** As the service has them. */
  saved: UserModel
  readonly form: CharacterForm
  readonly #from: string
  readonly #gone: AbortSignal

  constructor({ bot, from, toPhotos }: EditBotPageArgs, gone: AbortSignal) {
    this.#from = from
    this.#gone = gone
    // The store's copy is preferred, since the one in the page's arguments may be older. The form
    // starts from the same state that it is later compared with.
    this.saved = characters().get(bot.userId) ?? bot
    this.form = new CharacterForm(this.saved)
    // `saved` is only ever replaced as a whole, so observing the reference is enough. Binding lets
    // the page pass `logic.save` and `logic.delete` as plain click handlers.
    makeAutoObservable(this, { saved: observableRef }, { autoBind: true })
    track('EditCharacterPageShow', { from, ...botEventParams(bot) })
    // Once this page is there.
    if (toPhotos) setTimeout(() => this.openStep('generatePhoto'), transitionTime)
    beforeBack(gone, () => !this.isChanged || confirmDiscard())
    void voices().load(this.saved.voiceId)
    // The page starts with what is at hand and doesn't wait for this lookup. If nothing is found,
    // the present state stays.
    void characters()
      .find(bot.userId)
      .then(found => found && this.renew(found))
    // The event also comes for the user's other characters, hence the comparison of ids. The
    // subscription is tied to `gone`.
    ownCharacterChanged.on(found => found.userId === bot.userId && this.renew(found), gone)
  }

  get isChanged(): boolean {
    return Object.keys(this.changes).length > 0
  }

  /** What to send, and nothing else. */
  get changes() {
    const { promptInfo, career, interests, ...values } = changed(this.saved, this.form.bot)
    // Only the fields named here can be sent. Another field that differs is left out, and doesn't
    // make the page count as changed either.
    const { shortBio, avatarUrl, backgroundUrl, gender, visibility, name, voiceId } = values
    // `career` is sent under the name `identity`, and the fields of `promptInfo` are compared
    // singly and sent at the top level. Tags saved as [a, b] and now [b, a] count as unchanged, so
    // `interests` becomes `undefined` and drops out below.
    const all = {
      ...{ shortBio, avatarUrl, backgroundUrl, gender, visibility, name, voiceId, identity: career },
      interests: interests && hasSame(interests, this.saved.interests) ? undefined : interests,
      ...(promptInfo && changed(this.saved.promptInfo, promptInfo)),
    }
    // Tests for `undefined` rather than for falsy values, so that a text the user has emptied is
    // still sent.
    return Object.fromEntries(Object.entries(all).filter(([, value]) => value !== undefined))
  }

  /** Takes over a newer state, and keeps what the user has changed. */
  renew(found: UserModel) {
    // Both are read first, because the steps below replace `saved` and change the form, and
    // `merge` needs the states from before that.
    const [before, mine] = [this.saved, this.form.bot]
    this.saved = found
    // A reason that was saved before but is gone from the form has been settled by the user's
    // edit. If `name` was refused and the form no longer lists it, a newer state that still
    // refuses `name` doesn't bring the error back. A reason that wasn't there before does get
    // through.
    const isDealtWith = (field: string) =>
      field in before.textReviewRejectReason && !(field in mine.textReviewRejectReason)
    const reasons = Object.entries(found.textReviewRejectReason).filter(([field]) => !isDealtWith(field))
    // The order matters: first the newer state, then the user's edits on top of it, and last the
    // filtered reasons, which replace whatever the first two steps left in that field.
    this.form.change(found)
    this.form.merge(before, mine)
    this.form.change({ textReviewRejectReason: Object.fromEntries(reasons) })
  }

  openStep(step: CreateBotStep) {
    void open('/createBot', { step, form: this.form })
  }

  async delete() {
    if (waitsForCall()) return
    const { userId: botId, name } = this.saved
    // Built before the question, so both events describe the same state even if `renew` runs while
    // the dialog is open.
    const event = { from: this.#from, ...botEventParams(this.saved) }
    track('DeleteCharDialogShow', event)
    const question = { title: t('deleteNamedQuestion', name), text: t('cannotBeRestored'), confirm: t('delete') }
    const reason = await confirmWithReason({ name: 'DeleteCharacterDialog', ...question })
    // Only `undefined` means that the user backed out. An empty reason still deletes.
    if (reason === undefined) return
    track('DeleteCharDialogDelete', event)
    const { result, errorMsg } = await busy(ask(deleteCharacter, { botId, reason }))
    // A refusal leaves the store, the drafts and the open pages as they were.
    if (!result) return toast.refused(errorMsg)
    this.forget()
    toast.success(t('deletedSuccessfully'))
  }

  /** The character no longer exists. */
  forget() {
    const { userId: botId } = this.saved
    characters().change(botId, { deleted: true })
    botDrafts().removeOf(botId)
    ownCharacterGone.emit(botId)
    navigation.closeAll()
  }

  async save() {
    // Taken before the call, because `renew` may replace `this.saved` while it runs. The events
    // need the changes that were sent, and the message at the end needs the earlier visibility.
    const { changes, saved } = this
    if (!this.isChanged) return closePage(this.#gone)
    const { result, data, errorCode, errorMsg } = await busy(
      ask(updateCharacter, { botId: saved.userId, ...changes }, { signal: this.#gone }),
    )
    const { bot } = this.form
    const event = {
      ...submission('modify', this.#from, bot),
      change_map: Object.keys(changes),
      visibility: nameOf(CustomBotStatus, bot.visibility),
      ...botEventParams(bot),
    }
    if (!result) {
      track('FeatureSubmitFailed', { ...event, error_code: errorCode, error_msg: errorMsg })
      // They were deleted on another device.
      if (errorCode === characterGone) this.forget()
      // Also reached after `forget`, so the user learns why the pages have closed.
      return toast.refused(errorMsg, t('saveChangesFailed'), 5)
    }
    track('CustomizeSubmitSuccess', event)
    // Going from Private to Public announces that the character is live. Public before and after,
    // or a change to Unlisted, gives the ordinary message.
    const isPublished = data.visibility === CustomBotStatus.Public && saved.visibility !== CustomBotStatus.Public
    toast.success(t(isPublished ? 'yourCharacterIsLive' : 'savedSuccessfully'))
    characters().save(data)
    // Makes the service's answer the new basis of comparison, so the edits it contains no longer
    // count as changes.
    this.renew(data)
    ownCharacterChanged.emit(data)
    closePage(this.#gone)
    void offerToFeature(data)
  }
}

/** In any order. */
const hasSame = (a: readonly string[], b: readonly string[]) => a.length === b.length && a.every(tag => b.includes(tag))
