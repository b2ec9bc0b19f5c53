import { useState } from 'react'
import { t } from '../../../i18n'
import { Button, Sheet, showAppBottomSheet, TextField } from '../../../ui'

/** `new` asks the user to choose a password, `known` to enter an existing one. */
export const askForPassword = (kind: 'new' | 'known') =>
  showAppBottomSheet<string>('BackupPassword', close => <PasswordSheet kind={kind} close={close} />)

interface Props {
  kind: 'new' | 'known'
  close: (password?: string) => void
}

const leastLetters = 8

function PasswordSheet({ kind, close }: Props) {
  const [password, setPassword] = useState('')
  const isGood = [...password].length >= (kind === 'new' ? leastLetters : 1)
  const submit = () => isGood && close(password)
  return (
    <Sheet title={t('password')} close={close}>
      {kind === 'new' && <p className="pb-16 text-14 text-white/64">{t('backupPasswordHint', leastLetters)}</p>}
      {/* A new password is visible, because a typo would make the backup useless. */}
      <TextField
        value={password}
        onChange={setPassword}
        label={t('password')}
        type={kind === 'new' ? 'text' : 'password'}
        autoComplete="off"
        autoFocus
        onSubmit={submit}
      />
      <Button onClick={submit} disabled={!isGood} className="mt-24 w-full">
        {t('continue')}
      </Button>
    </Sheet>
  )
}
