/*
 * Draws the two steps of creating a collection, or the second alone when characters are added to
 * an existing one. The logic's step selects the view, and the logic holds the text, filter and
 * choices, so these last when the views are swapped. The first view leads on through its button,
 * and the second submits.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { coverUrl, displayName, type UserModel } from '../../../models'
import { open, page } from '../../../navigation'
import { Button, CustomPagedGridView, Icon, Notice, Screen, WordChip } from '../../../ui'
import { CollectionFields } from './CollectionFields'
import { CreateCollectionLogic } from './CreateCollectionLogic'

type Props = { logic: CreateCollectionLogic }

/**
 * Reading the step here makes the page swap views when the logic changes it. Both get the same
 * logic, so a user who comes back from the characters finds the title and description as they
 * were.
 */
export default page(CreateCollectionLogic, ({ logic }) =>
  logic.step === 'about' ? <About logic={logic} /> : <Characters logic={logic} />,
)

/**
 * The button stays off until the title has more than spaces in it.
 */
const About = observer(({ logic }: Props) => (
  <Screen
    title={t('createCollection')}
    bottom={
      <Button disabled={!logic.canContinue} onClick={logic.continue}>
        {t('continue')}
      </Button>
    }
  >
    <CollectionFields about={logic.about} onChange={logic.change} />
  </Screen>
))

/**
 * The grid of the user's characters with its filters. The button at the bottom shows how many are
 * chosen, under either filter, and is off at none, so an empty choice can't be submitted from
 * here.
 */
const Characters = observer(({ logic }: Props) => {
  // The filter also shapes the empty notice: creating a character is offered under "all" alone,
  // since having no featured characters doesn't mean having none.
  const { filter, list, chosen } = logic
  return (
    <Screen
      title={t('addCharacters')}
      top={
        <div className="flex shrink-0 items-center gap-8 px-16 py-8">
          <WordChip label={t('all')} chosen={filter === 'all'} onClick={() => logic.select('all')} />
          <WordChip label={t('featured')} chosen={filter === 'feature'} onClick={() => logic.select('feature')} />
          <button
            type="button"
            onClick={logic.toggleAll}
            className="tap relative ml-auto text-14 font-medium text-bright"
          >
            {t('selectAll')}
          </button>
        </div>
      }
      bottom={
        <Button disabled={chosen.size === 0} onClick={logic.submit}>
          {chosen.size > 0 ? `${t('done')} · ${chosen.size}` : t('done')}
        </Button>
      }
    >
      <CustomPagedGridView
        list={list}
        columns={3}
        shape={<i className="block aspect-3/4 rounded-16 shimmer" />}
        card={bot => <Choice logic={logic} bot={bot} />}
        empty={
          <Notice
            icon="users"
            title={t('noCharactersYet')}
            action={filter === 'all' ? t('createCharacter') : undefined}
            onAction={() => open('/createBot', { from: 'collection' })}
            className="py-80"
          />
        }
      />
    </Screen>
  )
})

/**
 * One character in the grid. It observes the logic itself, so its mark follows the chosen set
 * without relying on the grid to redraw it.
 */
const Choice = observer(({ logic, bot }: Props & { bot: UserModel }) => {
  // The two exclude each other, as the logic refuses to choose a character that is there. One
  // already in the collection is dimmed, disabled and labelled as added; the others carry a round
  // mark that is ticked when chosen.
  const [isChosen, isThere] = [logic.chosen.has(bot.userId), logic.isThere(bot)]
  return (
    <button
      type="button"
      aria-pressed={isChosen}
      disabled={isThere}
      onClick={() => logic.toggle(bot)}
      className={`relative block aspect-3/4 w-full overflow-hidden rounded-16 bg-white/5 text-left transition active:scale-96 ${isThere ? 'opacity-50' : ''}`}
    >
      <Picture src={coverUrl(bot)} className="object-cover object-top" />
      <span className="veil-bottom absolute inset-x-0 bottom-0 px-8 pt-32 pb-8 [--veil:var(--color-raised)]">
        <span className="block truncate text-14 font-medium">{displayName(bot)}</span>
      </span>
      {isChosen && <span className="absolute inset-0 rounded-16 bg-accent/20 edge-bright" />}
      {isThere ? (
        <span className="absolute top-8 right-8 rounded-full bg-black/50 px-8 text-12">{t('added')}</span>
      ) : (
        <span
          className={`absolute top-8 right-8 flex size-24 items-center justify-center rounded-full ${isChosen ? 'bg-accent' : 'border border-white/80 bg-black/32'}`}
        >
          {isChosen && <Icon name="check" size={16} stroke={2.5} />}
        </span>
      )}
    </button>
  )
})
