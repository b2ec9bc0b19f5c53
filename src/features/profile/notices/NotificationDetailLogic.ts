/*
 * Holds the notice passed with the route and works out once, on creation, where its button leads;
 * null means that there is nowhere to go.
 */
import type { NotificationModel } from '../../../models'
import { targetOf } from './openNotice'

interface NotificationDetailArgs {
  notice: NotificationModel
}
declare module '../../../navigation' {
  interface Routes {
    '/notificationDetail': NotificationDetailArgs
  }
}

/** One notification in full. */
export class NotificationDetailLogic {
  readonly notice: NotificationModel
  readonly openTarget: (() => unknown) | null

  constructor({ notice }: NotificationDetailArgs) {
    this.notice = notice
    this.openTarget = targetOf(notice)
  }
}
