/*
 * Offers the ways to sign in and leaves the work to the logic. A guest is signed in from here,
 * whereas email, phone and QR code each open a page of their own. The method that was used last
 * carries a badge.
 */
import { isDevelop } from '../../common/packageInfo'
import { settings } from '../../common/settings'
import { rich, t } from '../../i18n'
import { open, page } from '../../navigation'
import { Button, Icon, press } from '../../ui'
import { CharacterWall } from './CharacterWall'
import { LoginLogic } from './LoginLogic'

/**
 * The wall is positioned absolutely, so the content after it is `relative` in order to be painted
 * on top. The title gets its gestures only if `isDevelop` holds; otherwise `false` is spread,
 * which adds nothing, and the debug row can't be brought up.
 */
export default page(LoginLogic, ({ logic }) => (
  <div className="relative flex h-full flex-col px-24 pb-[max(env(safe-area-inset-bottom),1.25rem)]">
    <CharacterWall />
    {logic.showDebugRow && (
      <div className="relative flex gap-12 pt-40 *:flex-1">
        <Button onClick={logic.showDebugLoginDialog}>DEBUG LOGIN</Button>
        <Button kind="light" onClick={() => open('/debugTools')}>
          DEBUG TOOLS
        </Button>
      </div>
    )}
    <h1
      {...(isDevelop && press(logic.onTapTitle, logic.onLongPressTitle))}
      className="relative mt-auto max-w-200 text-32 font-bold select-none"
    >
      {t('logInToQuorvel')}
    </h1>
    <div className="relative flex flex-col gap-12 pt-32">
      <Button kind="light" icon="user" onClick={logic.onTapGuestLogin}>
        {t('continueAsGuest')}
        {logic.lastAuthChannel === 'guest' && <LastLogin />}
      </Button>
      <Button kind="outline" icon="mail" onClick={logic.onTapEmailLogin}>
        {t('continueWithEmail')}
        {logic.lastAuthChannel === 'email' && <LastLogin />}
      </Button>
      <Button kind="outline" icon="phone" onClick={logic.onTapPhoneLogin}>
        {t('logInWithPhoneNumber')}
        {logic.lastAuthChannel === 'phone' && <LastLogin />}
      </Button>
      <button
        type="button"
        onClick={logic.onTapWebLogin}
        className="flex h-44 items-center justify-center gap-8 text-14 font-medium text-white/80 transition active:scale-96"
      >
        <Icon name="qr-code" size={18} />
        <span>{t('logInWithQrCode')}</span>
      </button>
    </div>
    <p className="relative px-24 pt-16 text-center text-12 text-white/50">
      {rich(
        'continueAgeAndTermsNotice',
        <WebLink path="/privacy">{t('privacyPolicy')}</WebLink>,
        <WebLink path="/tos">{t('termsOfUse')}</WebLink>,
      )}
    </p>
  </div>
))

/**
 * Lies outside the flow, so a button's label doesn't shift when the badge is there. It needs a
 * positioned button around it, whose upper edge it overlaps by half its own height.
 */
const LastLogin = () => (
  <span className="absolute -top-10 right-12 h-20 rounded-full bg-accent px-8 text-12 leading-20 font-medium text-white">
    {t('lastLogin')}
  </span>
)

/**
 * `path` has to start with a slash, as it is simply appended to `webUrl`. The new tab leaves the
 * login page open.
 */
const WebLink = ({ path, children }: { path: string; children: string }) => (
  <a href={settings.webUrl + path} target="_blank" rel="noopener noreferrer" className="text-white">
    {children}
  </a>
)
