/*
 * Connects a SelfieLogic to the drawing screen. Wish is the form in which the prompt, clothes,
 * style and model are set, and the other slots deal with the photos that its order has made. Taps
 * call the logic or its order, whose changed state is read again here, so neither component keeps
 * state of its own. The photos are sent to the chat, kept in the album, or declined with a word
 * about the reason.
 */
import { observer } from 'mobx-react-lite'
import {
  DrawingScreen,
  DrawnPictures,
  forbiddenWords,
  LevelNeeded,
  PictureModelCard,
  PictureStyles,
  PromptNotes,
} from '../../generation'
import { t, translated } from '../../i18n'
import { displayName, type Gender } from '../../models'
import { page } from '../../navigation'
import { Button, IconButton, Stars, TextField, WordChip } from '../../ui'
import { Outfits } from './Outfits'
import { longestPrompt, SelfieLogic } from './SelfieLogic'

/**
 * The logic's methods can be handed over as handlers without a wrapper because it binds them to
 * itself; rate is wrapped since it also needs the address of the photo. The offer compares notices
 * with 0, so that a count of 0 leaves the slot empty instead of putting a digit there. With 4
 * photos made and 3 chosen, the button for choosing all is shown; with 4 chosen it goes, and with
 * none chosen the main button leads to sendNone.
 */
export default page(SelfieLogic, ({ logic }) => {
  // While isSending holds, the choice must stay as it was sent: photos can't be toggled, choosing
  // all is hidden and starting over is disabled. The main button stays in its working form even if
  // nothing is chosen. Whether it keeps or sends is asked of logic.isForAlbum, which follows the
  // wish of the task and not the way this page was opened.
  const { order, isSending, ratings } = logic
  return (
    <DrawingScreen
      order={order}
      title={t('selfie')}
      offer={
        logic.notices > 0 && (
          <Button kind="quiet" onClick={logic.earnFree}>
            {t('moreFreePhotos')}
          </Button>
        )
      }
      results={
        <>
          <DrawnPictures
            task={order.task}
            chosen={order.chosen}
            onChoose={isSending ? undefined : order.toggle}
            below={url => <Stars count={ratings.get(url)?.stars ?? 0} onChange={count => logic.rate(url, count)} />}
          />
          {!isSending && order.chosen.length < order.made.length && (
            <button
              type="button"
              onClick={logic.chooseAll}
              className="mt-8 ml-auto block h-44 px-8 text-14 font-medium text-bright"
            >
              {t('selectAll')}
            </button>
          )}
        </>
      }
      actions={<IconButton name="flag" label={t('report')} onClick={logic.report} />}
      bottom={
        <>
          <Button kind="quiet" disabled={isSending} onClick={order.startOver}>
            {t('regenerate')}
          </Button>
          {order.chosen.length || isSending ? (
            <Button working={isSending} onClick={logic.isForAlbum ? logic.keep : logic.send}>
              {t(logic.isForAlbum ? 'add' : 'send')}
            </Button>
          ) : (
            <Button kind="quiet" onClick={logic.sendNone}>
              {t('continue')}
            </Button>
          )}
        </>
      }
    >
      <Wish logic={logic} />
    </DrawingScreen>
  )
})

/**
 * The clothes stand first for a user who came to change them and last for others; the two
 * conditions are opposites, so they appear once. The model card needs at least two models, as one
 * leaves no choice.
 */
const Wish = observer(({ logic }: { logic: SelfieLogic }) => {
  // An idea shows its name but adds its text to the prompt: "At the beach" after "smiling" gives
  // "smiling, at the beach", and nothing is added if that would pass longestPrompt. What
  // PromptNotes offers replaces the whole prompt through write. The chip of the worn outfit takes
  // it off, because toggling the current one clears it.
  const { bot, prompt, refusal, ideas, outfit, style, models, chosenModel, isOutfitChange } = logic
  return (
    <div className="flex flex-col gap-20 pt-8">
      <LevelNeeded bot={bot} favour="selfie" />
      {isOutfitChange && <Outfits logic={logic} />}
      <section className="flex flex-col gap-12">
        <TextField
          value={prompt}
          onChange={logic.write}
          label={t('imageDescription')}
          placeholder={t('whatShouldPhotoShow', displayName(bot))}
          error={refusal}
          marked={forbiddenWords()}
          maxLength={longestPrompt}
          counted
          lines={6}
          end={<IconButton name="dices" label={t('writeForMe')} onClick={logic.writeForMe} size={24} />}
        />
        <fieldset aria-label={t('suggestions')} className="-mx-16 flex min-w-0 gap-8 overflow-x-auto px-16">
          {outfit && <WordChip label={translated(outfit.name)} chosen onClick={() => logic.toggleOutfit(outfit)} />}
          {ideas.map(({ name, text }) => (
            <WordChip key={text} label={name} onClick={() => logic.addIdea(text)} />
          ))}
        </fieldset>
        <PromptNotes gender={bot.gender} onChoose={logic.write} />
      </section>
      <section>
        <h2 className="pb-12 text-16 font-medium">{t('chooseAStyle')}</h2>
        <PictureStyles
          gender={bot.gender as Gender}
          chosen={style ? [style] : []}
          onToggle={logic.toggleStyle}
          from="selfie"
        />
      </section>
      {models.length > 1 && chosenModel && (
        <section>
          <h2 className="pb-12 text-16 font-medium">{t('chooseModel')}</h2>
          <PictureModelCard model={chosenModel} icon="chevron-right" onClick={logic.askForModel} />
        </section>
      )}
      {!isOutfitChange && <Outfits logic={logic} />}
    </div>
  )
})
