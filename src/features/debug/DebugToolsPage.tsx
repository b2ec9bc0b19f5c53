/*
 * Draws a searchable list of tools, grouped in sections that the logic has already filtered. A
 * tool whose `does` is a function becomes a row that runs it on a click; otherwise `does` must
 * offer `get` and `set`, and the tool becomes a switch. Labels serve as React keys, so they must
 * differ within a section.
 */
import { t } from '../../i18n'
import { page } from '../../navigation'
import { Entry, RowGroup, Screen, SearchField, SwitchEntry } from '../../ui'
import { DebugToolsLogic } from './DebugToolsLogic'

export default page(DebugToolsLogic, ({ logic }) => (
  <Screen
    title={t('debugTools')}
    top={<SearchField value={logic.searchText} onChange={logic.search} className="mx-16 mt-8" />}
  >
    {logic.found.length === 0 && <p className="py-80 text-center text-14">{t('nothingHere')}</p>}
    {logic.found.map(([section, tools]) => (
      <RowGroup key={section} title={section}>
        {tools.map(({ label, icon, does }) =>
          typeof does === 'function' ? (
            <Entry key={label} icon={icon} label={label} onClick={does} />
          ) : (
            <SwitchEntry key={label} icon={icon} label={label} on={does.get()} onToggle={on => void does.set(on)} />
          ),
        )}
      </RowGroup>
    ))}
  </Screen>
))
