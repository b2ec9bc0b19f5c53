import { LevelEmblem, levelLook } from '../../characters'
import { grouped, t } from '../../i18n'
import { Button, Dialog, Icon, showNamedDialog } from '../../ui'

/** Celebrates a high level. Returns whether the user wants to see what it brings. */
export const showLevelReward = (level: number, gems: number) =>
  showNamedDialog<boolean>('CreatorLevelRewardDialog', close => (
    <Dialog
      title={
        <>
          <LevelEmblem level={level} className="mx-auto mb-16 h-128" />
          {t('congratulationsOnReaching', t('levelNumber', level))}
        </>
      }
      text={t('enjoyCreatorBenefits')}
      buttons={
        <>
          <Button kind="quiet" onClick={() => close()}>
            {t('gotIt')}
          </Button>
          <Button onClick={() => close(true)}>{t('viewLevel', level)}</Button>
        </>
      }
    >
      {gems > 0 && (
        <div className="mt-20 rounded-16 bg-white/5 py-12">
          <b className="flex items-center justify-center gap-8 text-20" style={{ color: levelLook(level).accent }}>
            <Icon name="gem" size={20} />
            {t('plusGems', grouped(gems))}
          </b>
          <p className="text-12 text-white/50">{t('oneTimeReward')}</p>
        </div>
      )}
    </Dialog>
  ))
