import type { ReactNode } from 'react'
import { currentLocale, rich, t } from '../../i18n'
import { localizedMinLength } from '../../models'
import { appConfig } from '../../session'
import { Button, Dialog, Icon, type IconName, showNamedDialog } from '../../ui'

/** Explains what makes a public character seen by more people. */
export const showFeatureRules = () =>
  showNamedDialog('PublicBotTipsDialog', close => {
    const config = appConfig()
    const { featuredCharacterPhotoLength, featuredCharacterBioLength, featuredCharacterGreetingLength } = config
    const description = localizedMinLength(config, currentLocale())
    const texts = [featuredCharacterBioLength, description, featuredCharacterGreetingLength] as const
    const rules: [icon: IconName, title: string, text: ReactNode][] = [
      ['star', t('style'), t('appropriateStyleAndContent')],
      ['image', t('photos'), t('highQualityPhotos', `${featuredCharacterPhotoLength}+`)],
      ['circle-check', t('age18Plus'), rich('adultOnly', word => <b className="text-white">{word}</b>)],
      ['pencil', t('completeProfile'), t('featuredTextRequirements', ...texts)],
    ]
    return (
      <Dialog
        title={t('featuredCharacterRequirements')}
        buttons={<Button onClick={() => close()}>{t('gotIt')}</Button>}
      >
        <ul className="flex flex-col gap-8 pt-8 text-left text-14 text-white/64">
          {rules.map(([icon, title, text]) => (
            <li key={icon} className="flex gap-12 rounded-16 bg-white/5 p-12 whitespace-pre-line">
              <Icon name={icon} size={20} className="text-bright" />
              <span>
                <b className="block text-16 font-medium text-white">{title}</b>
                {text}
              </span>
            </li>
          ))}
        </ul>
      </Dialog>
    )
  })
