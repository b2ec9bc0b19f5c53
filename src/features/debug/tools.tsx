/*
 * Describes the testers' menu as data: sections by title, each with entries that have a label, an
 * icon and an effect. An effect is either a stored boolean to be switched or a function to be
 * called. Small helpers build these effects, and they can be nested, as when a confirmation is put
 * around the writing of a fixed value. The lists are built anew on each call, so they follow
 * whether somebody is signed in.
 */
import { isDevelop } from '../../common/packageInfo'
import { flag } from '../../common/record'
import { changeRootPage, open } from '../../navigation'
import { userManager } from '../../session'
import { type Stored, stored } from '../../storage'
import { confirm, type IconName, toast } from '../../ui'
import { clearPictures, deleteMessages, failOnPurpose, fillPersonas, fillStory } from './actions'
import { changeOffset, changeScore, changeServer, notify, pinExperiment } from './forms'
import { showLogFiles } from './logs/showLogFiles'
import { showBannedHosts } from './showBannedHosts'
import { showHeaders } from './showHeaders'
import { showInfo, showQuota } from './texts'

export interface Tool {
  label: string
  icon: IconName
  /** What a tap does, or the stored value that it switches. */
  does: Stored<boolean> | (() => unknown)
}

/**
 * The key is the only link to the code that reads the flag, so a misspelt one would switch a value
 * that nobody looks at.
 */
const switches = (key: string) => stored(key, flag())

/** Asks first. */
const surely =
  (does: () => unknown, text = '确认？') =>
  async () => {
    // Declining ends quietly. The action is awaited, so the returned promise settles after it and
    // passes on its failure.
    if (await confirm({ name: 'DebugConfirmDialog', title: '提示', text, confirm: '确认', cancel: '取消' }))
      await does()
  }

/**
 * Returns a function, so nothing is written while the menu is built. For `DEBUG_LOGIN_FAILED`,
 * wrapped in `surely`, a tap asks first, then stores true, then shows the toast. Unlike a switch,
 * a second tap writes the same value again.
 */
const sets = (key: string, value: boolean, told: string) => async () => {
  // Awaited, so the toast can't announce a write that failed.
  await switches(key).set(value)
  toast.success(told)
}

/** By section. Some are only for developers, others need somebody who is signed in. */
export const tools = (): Record<string, readonly (Tool | false)[]> => {
  // An entry whose condition fails leaves `false` in its list, so whoever draws the menu has to
  // skip those. Signed out, the first section is the info entry followed by `false`. Entries with
  // both conditions need a development build and a signed-in user.
  const { isSignedIn } = userManager
  // The order written here is the order of the sections. Each has at least one entry without a
  // condition, so none is empty for somebody who is signed out.
  return {
    用户与环境信息: [
      { label: '查看信息', icon: 'info', does: showInfo },
      isSignedIn && { label: '权益查看', icon: 'gem', does: showQuota },
    ],
    功能调试: [
      isSignedIn && { label: 'Story自动填充', icon: 'book-open', does: fillStory },
      isSignedIn && { label: '注册等待动画预览', icon: 'sparkles', does: () => changeRootPage('registerWaiting') },
      isDevelop && isSignedIn && { label: '全量bot', icon: 'users', does: () => open('/AllBot') },
      {
        label: '重置InAppReview标记',
        icon: 'star',
        does: sets('HAS_SHOW_SEND_MSG_RATE_DIALOG', false, 'Done'),
      },
      { label: '展示消息接收耗时', icon: 'clock', does: switches('SHOW_MESSAGE_RECEIVE_TIME') },
      { label: '移除相关功能等级限制', icon: 'lock', does: switches('REMOVE_LEVEL_LIMIT') },
      { label: '实时展示打点，并输出到日志', icon: 'eye', does: switches('DEBUG_EVENT_LOG_SHOW') },
      { label: '关闭屏蔽IP功能', icon: 'ban', does: switches('DEBUG_DISABLE_PAGE_BLOCK') },
      {
        label: '下次启动展示slogan',
        icon: 'text-quote',
        does: surely(sets('SLOGAN_VIEW_HAS_SHOW', false, 'Done')),
      },
      isSignedIn && {
        label: '一键填满 Persona 位',
        icon: 'drama',
        does: surely(fillPersonas, '将自动创建 Persona 直到填满所有可用位置'),
      },
    ],
    数据管理: [
      isSignedIn && { label: '删除本地聊天记录', icon: 'trash-2', does: surely(deleteMessages) },
      { label: '清除图片缓存', icon: 'image', does: surely(clearPictures) },
      { label: '查看日志文件', icon: 'file-text', does: showLogFiles },
      { label: '磁盘占用统计', icon: 'archive', does: () => open('/deviceDiskStats') },
    ],
    开发调试: [
      { label: '抛出一个异常', icon: 'circle-alert', does: surely(failOnPurpose) },
      {
        label: '干扰下次登录，使登录失败',
        icon: 'user',
        does: surely(sets('DEBUG_LOGIN_FAILED', true, '完成。将干扰下次登录')),
      },
      isDevelop && { label: '修改测试服地址', icon: 'cloud', does: changeServer },
      { label: '自定义header参数', icon: 'list-filter', does: showHeaders },
      isSignedIn && { label: '禁用图片域名', icon: 'wifi-off', does: showBannedHosts },
      isSignedIn && { label: '修改Creator Score', icon: 'coins', does: changeScore },
      isSignedIn && { label: 'Flagr Cache 设置', icon: 'flag', does: pinExperiment },
      isSignedIn && { label: '修改 SwipePage NextOffset', icon: 'chevrons-right', does: changeOffset },
      isSignedIn && { label: '手动发送推送', icon: 'bell', does: notify },
      {
        label: 'Mirabend SDK 配置（重启生效）',
        icon: 'lightbulb',
        // Wrapped in a function, since calling `open` directly would navigate while the menu is
        // being built.
        does: () => open('/debugMirabendConfig'),
      },
      { label: 'Mirabend 调试日志 + 打点', icon: 'history', does: switches('DEBUG_MIRABEND_LOG_ENABLED') },
    ],
  }
}
