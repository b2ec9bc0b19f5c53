/*
 * Shows a sheet with a switch for each known host and a field to ban further ones. The list merges
 * the app's own hosts with the stored choices, and each change writes the merged list back to
 * `bannedHosts`, which the sheet observes.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { bannedHosts } from '../../media'
import { appConfig } from '../../session'
import { IconButton, RowGroup, Sheet, SwitchEntry, showAppBottomSheet, TextField } from '../../ui'

/** Lets testers see what the app does when a host of pictures and sounds is out of order. */
export const showBannedHosts = () =>
  showAppBottomSheet('DebugCdnBanBottomSheet', close => <BannedHosts close={close} />)

const BannedHosts = observer(({ close }: { close: () => void }) => {
  const [host, setHost] = useState('')
  const known = [location.host, ...Object.keys(appConfig().alternateDomainName)]
  // Stored choices come last so that they win over the initial `false` of a known host.
  const hosts = { ...Object.fromEntries(known.map(host => [host, false])), ...bannedHosts.get() }
  // A host that is allowed again is kept as `false`, so one added by hand stays in the list.
  const ban = (host: string, isBanned: boolean) => bannedHosts.set({ ...hosts, [host]: isBanned })
  const add = () => {
    // Blank input is ignored, and spaces around a host are dropped before it is stored.
    if (!host.trim()) return
    void ban(host.trim(), true)
    setHost('')
  }
  return (
    <Sheet title="禁用图片域名" close={close}>
      <TextField
        value={host}
        onChange={setHost}
        label="添加要ban的域名"
        placeholder="输入CDN域名，如: media.example.com"
        onSubmit={add}
        end={<IconButton name="plus" label="添加要ban的域名" onClick={add} />}
      />
      <RowGroup title="已ban的CDN列表">
        {Object.entries(hosts).map(([host, isBanned]) => (
          <SwitchEntry key={host} icon="globe" label={host} on={isBanned} onToggle={isOn => ban(host, isOn)} />
        ))}
      </RowGroup>
    </Sheet>
  )
})
