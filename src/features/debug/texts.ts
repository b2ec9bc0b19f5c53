/*
 * Gathers the texts for two sheets, one about the environment and the account, the other about the
 * quota. What has to be awaited is fetched before the first sheet opens. The rest is read inside
 * the functions given to `showTexts`, so each render reads it anew.
 */
import { netRequest } from '../../api'
import { Quota } from '../../contract'
import { appConfig, guestId, userManager } from '../../session'
import { storedPerUser } from '../../storage'
import { showTexts } from './showTexts'

const json = (value: unknown) => JSON.stringify(value, null, 2)

export async function showInfo() {
  const guest = await guestId()
  // Browsers offer no service worker in insecure contexts, and there may be no registration or
  // subscription. The chain then ends in undefined, and the push entry below falls back to an
  // empty text.
  const worker = await navigator.serviceWorker?.getRegistration()
  const push = await worker?.pushManager?.getSubscription()
  void showTexts('EnvInfoViewBottomSheet', {
    title: '查看信息',
    // A relative service path is resolved against the page and shown in full. The text scale is
    // read from the root element's inline style, so a value set only in a stylesheet doesn't
    // appear.
    texts: () => ({
      Ab测试分组: appConfig()
        .flagrTests.map(({ flagrTestName, variantKey }) => `${flagrTestName}: ${variantKey}`)
        .join('\n'),
      用户ID: userManager.user.userId,
      游客登陆ID: guest,
      应用API服务地址: new URL(netRequest.url, location.href).href,
      'Push Token': push?.endpoint ?? '',
      当前字体缩放值: document.documentElement.style.getPropertyValue('--text-scale'),
    }),
  })
}

/**
 * Shown beside the quota in memory, so that a tester can compare the two.
 */
const kept = storedPerUser('SUBSCRIPTION_QUOTA_CACHE', Quota)

export const showQuota = () =>
  showTexts('DebugQuotaBottomSheet', {
    title: '权益查看',
    texts() {
      const { quota, user } = userManager
      return {
        当前状态: [
          `用户 ID：${user.userId}`,
          `额度数据已加载：${quota.loaded ? '是' : '否'}`,
          `剩余免费消息：${quota.remaining.textMsgCount}`,
          `额度重置剩余：${quota.remainingSeconds} 秒`,
        ].join('\n'),
        '内存 quota': json({ remainingQuota: quota.remaining, adsQuota: quota.ads }),
        'IndexedDB 持久化缓存': json(kept.get()),
      }
    },
    refresh: async () =>
      (await userManager.quota.refresh({ afterPending: true })) ? '接口刷新成功' : '刷新失败或响应已失效，保留当前缓存',
  })
