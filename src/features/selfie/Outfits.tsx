import { observer } from 'mobx-react-lite'
import { PictureChoice } from '../../generation'
import { t } from '../../i18n'
import type { SelfieLogic } from './SelfieLogic'

/** The clothes that the character can wear, in a row that scrolls to the side. */
export const Outfits = observer(({ logic }: { logic: SelfieLogic }) => {
  const { outfits, outfit: chosen } = logic
  if (!outfits.length) return null
  return (
    <section>
      <h2 className="pb-12 text-16 font-medium">{t('chooseOutfit')}</h2>
      <div className="-mx-16 flex gap-8 overflow-x-auto px-16 pt-2">
        {outfits.map(outfit => (
          <PictureChoice
            key={outfit.outfitId}
            name={outfit.name}
            url={outfit.url}
            shape="aspect-2/3"
            chosen={outfit.outfitId === chosen?.outfitId}
            onClick={() => logic.toggleOutfit(outfit)}
            className="w-88"
          />
        ))}
      </div>
    </section>
  )
})
