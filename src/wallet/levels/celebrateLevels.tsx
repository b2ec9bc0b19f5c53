import { reaction, when } from 'mobx'
import { ask } from '../../api'
import { ownCharacterChanged } from '../../characters'
import type { Account } from '../../common/account'
import { flag, whole } from '../../common/record'
import { track } from '../../common/track'
import { claimLevelRewards } from '../../contract'
import { t } from '../../i18n'
import { navigation, open, rootPage } from '../../navigation'
import { pause } from '../../platform/network'
import { onReconnect, userManager } from '../../session'
import { storedPerUser } from '../../storage'
import { toast } from '../../ui'
import { tasks } from '../tasks/Tasks'
import { lookForNewScores } from './scoreNews'
import { showLevelReward } from './showLevelReward'

/** From this level on, a toast isn't enough. */
const great = 7

const known = storedPerUser('CREATOR_LEVEL', whole())
/** The gems of a level were asked for, and the user doesn't know yet what came of it. */
const isPending = storedPerUser('creator_reward_pending', flag())

/** Takes the gems for each new level, and tells the user when they have a moment. */
export function celebrateLevels({ gone }: Account) {
  let isBusy = false
  const follow = async () => {
    // Somebody who wins a lost level back may hear of it again.
    if (levelNow() < known.get()) void known.set(levelNow())
    if (isBusy || levelNow() <= known.get()) return
    isBusy = true
    try {
      await quietMoment(gone)
      const level = levelNow()
      const wasPending = isPending.get()
      await isPending.set(true)
      const { result, data } = await ask(claimLevelRewards, {}, { signal: gone })
      if (!result) return
      if (data.gems) void userManager.refreshUser()
      await tasks().load()
      // Whoever has celebrated on another device needn't do so again, and on some days, people have other things on
      // their mind.
      if ((data.levels.length || wasPending) && !tasks().list?.isQuiet) void celebrate(level, data.gems)
      await known.set(level)
      await isPending.set(false)
    } finally {
      isBusy = false
    }
    // There may be another one in the meantime.
    void follow()
  }
  reaction(levelNow, () => void follow(), { signal: gone, fireImmediately: true })
  reaction(
    () => userManager.user.creatorLevel.score,
    score => score > 0 && void lookForNewScores(gone),
    { signal: gone, fireImmediately: true },
  )
  onReconnect(() => void follow(), gone)
  // What somebody publishes may bring a level at once.
  ownCharacterChanged.on(() => void userManager.refreshUser(), gone)
}

const levelNow = () => userManager.user.creatorLevel.level ?? 0

/** In milliseconds. Questions that a page asks when it closes come first. */
const quietTime = 1500

async function quietMoment(gone: AbortSignal) {
  do {
    await when(isFree, { signal: gone })
    await pause(quietTime, gone)
  } while (!isFree())
}

const places = ['/customBotList', '/creatorLevelCenter']
const isFree = () => {
  const { top, works } = navigation
  return rootPage() === 'tab' && (!top || places.includes(top.name)) && !works && !toast.message
}

async function celebrate(level: number, gems: number) {
  const from = known.get()
  const { userId, creatorLevel } = userManager.user
  track('CreatorLevelUpShow', {
    ...{ from_level: from, to_level: level, score: creatorLevel.score },
    ...{ reward_amount: gems, user_id: userId },
  })
  const show = () => open('/creatorLevelCenter', { from: 'creator_level_reward', level })
  if (level >= great) return (await showLevelReward(level, gems)) && show()
  const text = gems ? `${t('nowCreatorLevel', level)} ${t('plusGems', gems)}` : t('nowCreatorLevel', level)
  toast.show({ kind: 'success', seconds: 6, text, onClick: show })
}
