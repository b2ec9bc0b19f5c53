import { LayerStack } from '../navigation'
import { Overlays } from '../ui'
import { RootPage } from './RootPage'
import { SloganView } from './SloganView'

/** Pages are laid out from left to right in every language; paragraphs follow their own direction. */
export const App = () => (
  <>
    <LayerStack root={<RootPage />} />
    <Overlays />
    <SloganView />
  </>
)
