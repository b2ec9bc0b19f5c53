/*
 * Lists the fields of the user's profile as rows with their present values, under a picture that
 * can be changed. Each row calls a method of the logic, which asks for the new value and saves it.
 * The rows read the session's user through the logic, so a saved change shows up without any state
 * kept here.
 */
import { personas, showMeLabel } from '../../../characters'
import { birthdayDateFormat } from '../../../common/birthday'
import { DrawingRing } from '../../../generation'
import { currentLocale, t } from '../../../i18n'
import { page } from '../../../navigation'
import { deviceLocale } from '../../../platform/device'
import { Avatar, Entry, genderLabel, Icon, RowGroup, Screen } from '../../../ui'
import { EditProfileLogic } from './EditProfileLogic'

export default page(EditProfileLogic, ({ logic }) => {
  // An `interestCount` of 0 is shown as an empty value and not as "0". The persona row falls back
  // to the user's name if there is no global persona.
  const { user, birthday, interestCount } = logic
  // `format` is called only if there is a birthday; otherwise its row has no value.
  const { format } = birthdayDateFormat(deviceLocale.baseName, currentLocale())
  return (
    <Screen title={t('editProfile')}>
      <button
        type="button"
        aria-label={t('changeAvatar')}
        onClick={logic.editAvatar}
        className="relative mx-auto my-16 block transition active:scale-96"
      >
        <Avatar src={user.avatarUrl} size={124} />
        <DrawingRing task={logic.drawing} />
        <span className="absolute right-0 bottom-0 flex size-40 items-center justify-center rounded-full border-4 border-page bg-lifted">
          <Icon name="camera" size={18} />
        </span>
      </button>
      <RowGroup>
        <Entry icon="user" label={t('name')} value={user.name} onClick={logic.editName} />
        <Entry
          icon="users"
          label={t('persona')}
          value={personas().global?.name ?? user.name}
          onClick={logic.openPersonas}
        />
        <Entry icon="cake" label={t('dateOfBirth')} value={birthday && format(birthday)} onClick={logic.editBirthday} />
        <Entry icon="smile" label={t('gender')} value={genderLabel(user.gender)} onClick={logic.editGender} />
        <Entry icon="heart" label={t('showMe')} value={showMeLabel(user.showMeType)} onClick={logic.editShowMe} />
        <Entry icon="sparkles" label={t('myInterests')} value={interestCount || ''} onClick={logic.editInterests} />
      </RowGroup>
      <RowGroup>
        <Entry icon="text-quote" label={t('bio')} value={user.bio} onClick={logic.editBio} />
      </RowGroup>
    </Screen>
  )
})
