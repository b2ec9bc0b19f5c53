import { observer } from 'mobx-react-lite'
import { t } from '../../i18n'
import { Picture } from '../../media'
import type { SelfieLogic } from './SelfieLogic'

/** The clothes that the character can wear, in a row that scrolls to the side. */
export const Outfits = observer(({ logic }: { logic: SelfieLogic }) => {
  const { outfits, outfit: chosen } = logic
  if (!outfits.length) return null
  return (
    <section>
      <h2 className="pb-12 text-16 font-medium">{t('chooseOutfit')}</h2>
      <div className="-mx-16 flex gap-8 overflow-x-auto px-16 pt-2">
        {outfits.map(outfit => {
          const isChosen = outfit.outfitId === chosen?.outfitId
          return (
            <button
              key={outfit.outfitId}
              type="button"
              aria-pressed={isChosen}
              onClick={() => logic.toggleOutfit(outfit)}
              className="flex w-88 shrink-0 flex-col gap-8 transition active:scale-96"
            >
              <span
                className={`aspect-2/3 w-full overflow-hidden rounded-16 bg-white/5 ${isChosen ? 'ring-2 ring-bright' : ''}`}
              >
                <Picture src={outfit.url} className="object-cover object-top" />
              </span>
              <span className={`w-full truncate text-center text-12 ${isChosen ? 'text-white' : 'text-white/64'}`}>
                {outfit.name}
              </span>
            </button>
          )
        })}
      </div>
    </section>
  )
})
