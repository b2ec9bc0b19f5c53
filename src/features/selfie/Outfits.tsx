/*
 * Sorts the clothes from the logic into one row for each styleType and marks the one worn now. A
 * tap goes to toggleOutfit, which stores the id or clears it, and the mark follows because the
 * logic finds its outfit by that stored id. Each picture that comes into view is reported to
 * noteSeen, which counts an outfit once however often it is scrolled past.
 */
import { observer } from 'mobx-react-lite'
import { PictureChoice } from '../../generation'
import { t, translated } from '../../i18n'
import { whenSeen } from '../../ui'
import type { SelfieLogic } from './SelfieLogic'

/** The clothes that the character can wear: a row for each kind, which scrolls to the side. */
export const Outfits = observer(({ logic }: { logic: SelfieLogic }) => {
  const { outfits, outfit: chosen } = logic
  // Without clothes for this gender and style, the heading would stand over nothing.
  if (!outfits.length) return null
  // Those without a kind come last.
  const kinds = [...new Set([...outfits.map(({ styleType }) => styleType).filter(Boolean), ''])]
  return (
    <section>
      <h2 className="text-16 font-medium">{t('chooseOutfit')}</h2>
      {kinds.map(kind => {
        const all = outfits.filter(({ styleType }) => styleType === kind)
        // The empty kind is in the list even if no outfit lacks one: kinds a, b, a give a, b and
        // ''. Its row then has no members and is left out, heading included.
        return (
          all.length > 0 && (
            <fieldset key={kind} className="min-w-0">
              <legend className="pt-12 pb-8 text-14 text-white/64">{translated(kind) || t('other')}</legend>
              <div className="-mx-16 flex gap-8 overflow-x-auto px-16 pt-2">
                {all.map(outfit => (
                  <PictureChoice
                    key={outfit.outfitId}
                    name={translated(outfit.name)}
                    url={outfit.url}
                    shape="aspect-2/3"
                    chosen={outfit.outfitId === chosen?.outfitId}
                    onClick={() => logic.toggleOutfit(outfit)}
                    ref={whenSeen(() => logic.noteSeen(outfit))}
                    className="w-88"
                  />
                ))}
              </div>
            </fieldset>
          )
        )
      })}
    </section>
  )
})
