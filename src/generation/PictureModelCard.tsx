/*
 * Shows a drawing model with its price as a button, and offers a list of such buttons in a bottom
 * sheet. `askForPictureModel` builds a card for each model it is given and closes the sheet with
 * the one that is tapped, which becomes the caller's answer. The card itself decides nothing: what
 * a tap does, which icon stands at its end and whether it looks chosen all come from its props.
 */
import { observer } from 'mobx-react-lite'
import { t, translated } from '../i18n'
import type { SelfieGenerateModel } from '../models'
import { Icon, type IconName, Sheet, showAppBottomSheet } from '../ui'
import { priceOfModel } from './pictureModels'

interface Props {
  model: SelfieGenerateModel
  onClick: () => unknown
  /** What the card shows at its end. */
  icon: IconName
  /**
   * Left out where a card isn't one of several to choose from; then `aria-pressed` isn't rendered,
   * and the card looks unchosen.
   */
  chosen?: boolean
}

/** A model that draws, with its price. */
export const PictureModelCard = observer(({ model, onClick, icon, chosen }: Props) => (
  <button
    type="button"
    aria-pressed={chosen}
    onClick={() => void onClick()}
    className={`flex min-h-64 w-full items-center gap-12 rounded-16 px-16 py-12 text-left transition active:scale-96 ${chosen ? 'bg-accent/20 edge-bright' : 'bg-white/5'}`}
  >
    <span className="min-w-0 flex-1">
      <span className="flex items-center gap-8 text-16 font-medium">
        {translated(model.title)}
        <span className="flex items-center gap-4 text-12 text-white/64">
          <Icon name="gem" size={12} className="text-bright" />
          {priceOfModel(model)}
        </span>
      </span>
      {model.description && <span className="block pt-2 text-12 text-white/64">{translated(model.description)}</span>}
    </span>
    <Icon name={icon} size={20} className={chosen ? 'text-bright' : 'text-white/50'} />
  </button>
))

/** Lets the user choose a model. */
export const askForPictureModel = (models: readonly SelfieGenerateModel[], current?: SelfieGenerateModel) =>
  showAppBottomSheet<SelfieGenerateModel>('SelectModelBottomSheet', close => (
    <Sheet title={t('chooseModel')} close={close}>
      <div className="flex flex-col gap-8">
        {models.map(model => {
          // Compared by id, so a `current` that is another object for the same model still
          // matches. The chosen card can be tapped too, and closes the sheet with that model.
          const chosen = model.modelId === current?.modelId
          const icon = chosen ? 'check' : 'chevron-right'
          return <PictureModelCard key={model.modelId} {...{ model, chosen, icon }} onClick={() => close(model)} />
        })}
      </div>
    </Sheet>
  ))
