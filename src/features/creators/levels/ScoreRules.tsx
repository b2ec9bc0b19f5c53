/*
 * Lists the ways to earn score with the points for each, taken from the score settings in
 * creatorLevels(). The caller chooses the colour of the points through accent.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { creatorLevels } from '../../../wallet'

/** What earns score, and how much. */
export const ScoreRules = observer(({ accent }: { accent: string }) => {
  const { publicCharacter, featureCharacter, featureCharMsg, featureCharLike } = creatorLevels().all.score
  // A setting that is null passes through && as null and is filtered out, so that way of earning
  // has no row. The others become pairs of text and points, and the text also serves as the key,
  // so no two may read the same.
  const rules = [
    publicCharacter && [t('createPerNewPublic', publicCharacter.per), publicCharacter.score],
    featureCharacter && [t('createPerNewFeatured', featureCharacter.per), featureCharacter.score],
    featureCharMsg && [t('perNewMessages', featureCharMsg.per), featureCharMsg.score],
    featureCharLike && [t('perLikesReceived', featureCharLike.per), featureCharLike.score],
  ].filter(rule => rule !== null)
  return (
    <ul className="divide-y divide-white/5 rounded-16 bg-white/5 px-16">
      {rules.map(([task, score]) => (
        <li key={task} className="flex items-center gap-16 py-12">
          <span className="flex-1 text-14 text-white/80">{task}</span>
          <b className="text-16" style={{ color: accent }}>
            +{score}
          </b>
        </li>
      ))}
    </ul>
  )
})
