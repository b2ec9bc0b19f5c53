/*
 * Opens a sheet with two groups of chips, one for the kind of character and one for the order. A
 * tap goes straight to the given Creations, whose state in turn marks the chosen chip, so the
 * sheet keeps no choice of its own and needs no confirmation.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { Sheet, showAppBottomSheet, WordChip } from '../../../ui'
import { type Creations, type Kind, kinds, type Order, orders } from './Creations'

/** Lets the user choose which of their characters are listed, and in which order. */
export const showCharacterFilter = (creations: Creations) =>
  showAppBottomSheet('CharacterFilterSheet', close => (
    <Sheet title={t('filters')} close={close}>
      <Content creations={creations} />
    </Sheet>
  ))

/**
 * Chips follow the keys of kinds and orders, in their order there. Each key also serves as the key
 * of its translation, so a new one needs a text too.
 */
const Content = observer(({ creations }: { creations: Creations }) => (
  <>
    <h3 className="pb-12 text-14 text-white/64">{t('filterBy')}</h3>
    <div className="flex flex-wrap gap-8 pb-24">
      {(Object.keys(kinds) as Kind[]).map(kind => (
        <WordChip
          key={kind}
          label={t(kind)}
          chosen={kind === creations.kind}
          onClick={() => creations.showKind(kind)}
        />
      ))}
    </div>
    <h3 className="pb-12 text-14 text-white/64">{t('sortBy')}</h3>
    <div className="flex flex-wrap gap-8">
      {(Object.keys(orders) as Order[]).map(order => (
        <WordChip
          key={order}
          label={t(order)}
          chosen={order === creations.order}
          onClick={() => creations.sortBy(order)}
        />
      ))}
    </div>
  </>
))
