/*
 * Turns labelled filters into numbered options for `askForChoice` and maps the chosen number back
 * to its filter.
 */
import type { NotificationFilter } from '../../../contract'
import { t } from '../../../i18n'
import { askForChoice } from '../../../ui'

/** Asks which notices to show. */
export async function askForFilter<F extends NotificationFilter>(
  labels: Record<F, string>,
  current: F,
): Promise<F | undefined> {
  const filters = Object.keys(labels) as F[]
  const options = filters.map((filter, i) => [i, labels[filter]] as const)
  const chosen = await askForChoice('NotificationFilter', t('filterBy'), options, filters.indexOf(current))
  // Compared with undefined because 0 is a valid choice: it stands for the first filter.
  return chosen === undefined ? undefined : filters[chosen]
}
