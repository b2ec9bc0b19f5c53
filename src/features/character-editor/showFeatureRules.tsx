import { currentLocale, t } from '../../i18n'
import { localizedMinLength } from '../../models'
import { appConfig } from '../../session'
import { Button, Dialog, Icon, type IconName, showNamedDialog } from '../../ui'

/** Explains what makes a public character seen by more people. */
export const showFeatureRules = () =>
  showNamedDialog('PublicBotTipsDialog', close => {
    const config = appConfig()
    const { featuredCharacterPhotoLength, featuredCharacterBioLength, featuredCharacterGreetingLength } = config
    const description = localizedMinLength(config, currentLocale())
    const rules: [icon: IconName, text: string][] = [
      ['image', t('highQualityPhotos', `${featuredCharacterPhotoLength}+`)],
      ['circle-check', t('appropriateStyleAndContent')],
      [
        'pencil',
        t('featuredTextRequirements', featuredCharacterBioLength, description, featuredCharacterGreetingLength),
      ],
    ]
    return (
      <Dialog
        title={t('featuredCharacterRequirements')}
        buttons={<Button onClick={() => close()}>{t('gotIt')}</Button>}
      >
        <ul className="flex flex-col gap-12 pt-8 text-left text-14 text-white/80">
          {rules.map(([icon, text]) => (
            <li key={icon} className="flex gap-12 rounded-16 bg-white/5 p-12 whitespace-pre-line">
              <Icon name={icon} size={20} className="text-bright" />
              {text}
            </li>
          ))}
        </ul>
      </Dialog>
    )
  })
