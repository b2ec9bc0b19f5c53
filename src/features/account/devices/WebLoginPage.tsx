/*
 * Draws the address from `WebLoginLogic` as a QR code, with dots while there is none. The logic
 * replaces the address by itself, so there is nothing to tap.
 */
import { renderSVG } from 'uqr'
import { t } from '../../../i18n'
import { page } from '../../../navigation'
import { Dots, Screen } from '../../../ui'
import { Heading } from '../codes/Heading'
import { WebLoginLogic } from './WebLoginLogic'

/**
 * The SVG is escaped because a bare `#` would cut the data URL short.
 */
export default page(WebLoginLogic, ({ logic }) => (
  <Screen>
    <Heading title={t('logInWithQrCode')} note={t('scanToLogIn')} />
    <div className="mx-auto flex aspect-square w-full max-w-280 items-center justify-center rounded-20 bg-white p-16">
      {logic.address ? (
        <img
          src={`data:image/svg+xml,${encodeURIComponent(renderSVG(logic.address, { border: 0 }))}`}
          alt={t('scanQrCode')}
          className="size-full"
        />
      ) : (
        <Dots className="text-ink" />
      )}
    </div>
    <p role="status" className="pt-16 text-center text-14 text-white/64">
      {logic.hasFailed && t('networkIssue')}
    </p>
  </Screen>
))
