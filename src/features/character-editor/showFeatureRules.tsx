import { FeatureRules } from '../../characters'
import { t } from '../../i18n'
import { Button, Dialog, showNamedDialog } from '../../ui'

/** Explains what makes a public character seen by more people. */
export const showFeatureRules = () =>
  showNamedDialog('PublicBotTipsDialog', close => (
    <Dialog title={t('featuredCharacterRequirements')} buttons={<Button onClick={() => close()}>{t('gotIt')}</Button>}>
      <div className="pt-8">
        <FeatureRules />
      </div>
    </Dialog>
  ))
