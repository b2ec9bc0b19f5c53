import { rich, t } from '../../../i18n'
import { page } from '../../../navigation'
import { TopBar } from '../../../ui'
import { ScanQrCodeLogic } from './ScanQrCodeLogic'

/** The camera fills the page, and all but the middle is darker. */
export default page(ScanQrCodeLogic, ({ logic }) => (
  <div className="relative h-full overflow-hidden bg-black">
    <video ref={logic.watch} muted playsInline className="absolute inset-0 size-full object-cover" />
    <i className="absolute inset-0 m-auto size-256 rounded-20 border-3 border-bright shadow-[0_0_0_100rem] shadow-black/50" />
    <div className="relative pt-[max(env(safe-area-inset-top),0.5rem)]">
      <TopBar title={t('scanQrCode')} />
      <p dir="auto" className="px-40 pt-32 text-center text-16 text-shadow-photo">
        {rich('linkWebByQrCode', name => (
          <b>{name}</b>
        ))}
      </p>
    </div>
  </div>
))
