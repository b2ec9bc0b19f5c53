/*
 * Defines the forms behind several debug tools, each as a title, some fields and a `submit` that
 * gets the typed values as text. The form is drawn by `showForm`; the functions here check the
 * input, then send a request, change a stored value or schedule a notice. Input that won't do and
 * requests that fail are reported by returning a message from `submit`.
 */
import { ask, debugServer, type NetResultData, netRequest } from '../../api'
import { list, map, text, whole } from '../../common/record'
import { addCreatorScore, pinVariant } from '../../contract'
import { awayNotices } from '../../messaging'
import { experiments, PushDataModel } from '../../models'
import { notices } from '../../platform/notices'
import { userManager } from '../../session'
import { boxes, stored, storedPerUser } from '../../storage'
import { showForm } from './showForm'

/**
 * Turns an answer into what `submit` returns: empty text on success, otherwise the reason.
 */
const reasonOf = ({ result, errorMsg }: NetResultData) => (result ? '' : `失败: ${errorMsg}`)

export const changeServer = () =>
  showForm('ModifyTestServerUrlBottomSheet', {
    title: '改测试服地址（改完最好重启一下）',
    fields: { url: { label: 'URL', value: netRequest.url } },
    action: '确认修改',
    // Removes the stored address rather than storing a default one.
    reset: () => debugServer.apiUrl.remove(),
    submit: ({ url }) => debugServer.apiUrl.set(url),
  })

/** By their codes. */
const scores = ['基础分', '公共角色分', '特征角色分', '特征角色对话分', '特征角色点赞分']

export const changeScore = () =>
  showForm('DebugAddCreatorScoreBottomSheet', {
    title: '修改Creator Score',
    fields: {
      score: {
        label: '分数',
        placeholder: '请输入分数',
        digits: true,
        quick: [1, 2, 5, 10, 25, 50, 100, 500, 1000, 2000, 4000, 5000],
      },
      way: { label: '操作类型', choices: ['增加分数', '减少分数'] },
      type: { label: '分数类型', choices: scores },
    },
    async submit({ score, way, type }) {
      const points = Number(score)
      // Empty text becomes 0 as well, so this catches both a missing score and a zero.
      if (!points) return '请输入分数'
      // The position in `scores` is the code that is sent, so the order of that list must not
      // change: 基础分 is 0 and 公共角色分 is 1.
      const scoreType = scores.indexOf(type)
      // The score is typed without a sign and the choice adds it: 50 with 减少分数 is sent as -50.
      const answer = await ask(addCreatorScore, { score: way === '增加分数' ? points : -points, scoreType })
      // Not waited for, and done whether or not the score was changed.
      void userManager.refreshUser()
      return reasonOf(answer)
    },
  })

/**
 * Counts from 1: the names a and b give "1 a, 2 b".
 */
const numbered = (names: readonly string[]) => names.map((name, i) => `${i + 1} ${name}`).join(', ')

export const pinExperiment = () =>
  showForm('DebugFlagrCacheBottomSheet', {
    title: 'Flagr Cache 设置',
    note: Object.entries(experiments)
      .map(([name, arms], i) => `${i + 1} ${name}: ${numbered(arms)}`)
      .join('\n'),
    fields: {
      flag: { label: 'Flag ID', placeholder: '请输入 Flag ID', digits: true },
      variant: { label: 'Variant ID', placeholder: '请输入 Variant ID', digits: true },
    },
    async submit({ flag, variant }) {
      // The values are still text here, so a typed 0 passes and only an empty field is refused.
      if (!flag || !variant) return '请输入 Flag ID 和 Variant ID'
      return reasonOf(await ask(pinVariant, { flagId: Number(flag), forward: true, variantId: Number(variant) }))
    },
  })

/**
 * The offset is read when the form is opened, both for the note and for the first value of the
 * field.
 */
export function changeOffset() {
  const offset = storedPerUser('swip_page_cached_next_offset_', whole(), { box: boxes.swipePages })
  return showForm('ModifyNextOffsetBottomSheet', {
    title: '修改 Swip Next Offset',
    note: `当前 nextOffset: ${offset.get()}`,
    fields: {
      next: {
        label: 'Next Offset',
        placeholder: '请输入新的 offset 值',
        value: `${offset.get()}`,
        digits: true,
        quick: [0, 10, 20, 50, 100, 200, 500, 1000],
      },
    },
    // Tests the text, not the number, so that "0" is accepted and sets the offset back to the
    // start.
    submit: ({ next }) => (next ? offset.set(Number(next)) : '请输入有效的数字（>= 0）'),
  })
}

/** In milliseconds: time to leave the app. */
const untilNotice = 3000

/** Shows a notice as the app does when somebody has written. */
export const notify = () =>
  showForm('DebugSendPushBottomSheet', {
    title: '手动发送推送',
    kept: stored('DEBUG_SEND_PUSH_FORMS', list(map(text()))),
    fields: {
      name: { label: 'name *', placeholder: '预设名，用于区分保存的多套配置' },
      title: { label: 'title *', placeholder: '推送标题（必填）' },
      body: { label: 'body *', placeholder: '推送内容（必填）', lines: 3 },
      botId: { label: 'botId', placeholder: '机器人 ID，可为空' },
    },
    action: 'Push',
    async submit({ title, body, botId }) {
      if (!title || !body) return 'title 和 body 必填'
      // Notices have to be turned on before one is scheduled; if that fails, nothing is sent.
      if (!(await awayNotices.turn(true))) return '请求异常'
      // A filled `botId` makes this a message from that character; without one it is a plain
      // notification.
      const push = PushDataModel.make({
        ...{ type: botId ? 'imSendMsg' : 'notification', userId: userManager.user.userId, botId },
        ...{ clientMsgId: crypto.randomUUID(), botFaceUrl: '/icon-192.png' },
      })
      // Not waited for, so `submit` ends at once and leaves three seconds to go elsewhere.
      setTimeout(() => notices.tell({ notice: { ...push, title, text: body } }), untilNotice)
    },
  })
