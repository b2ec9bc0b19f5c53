import { ask } from '../../api'
import { whole } from '../../common/record'
import { getScoreRecords } from '../../contract'
import { storedPerUser } from '../../storage'
import { clearNew, markNew } from '../../ui'

const latest = storedPerUser('LATEST_CREATOR_SCORE_RECORD_TIME', whole())

/** Marks the list of scores if something has come since the user saw it. */
export async function lookForNewScores(signal: AbortSignal) {
  const { result, data } = await ask(getScoreRecords, { page: 1, pageSize: 1 }, { signal })
  const time = data.scoreRecordList[0]?.createdAt ?? 0
  if (!result || time <= latest.get()) return
  await latest.set(time)
  await markNew('creator_score_details')
}

/** The user has seen all scores up to this time. */
export async function sawScores(time: number) {
  if (time > latest.get()) await latest.set(time)
  await clearNew('creator_score_details')
}
