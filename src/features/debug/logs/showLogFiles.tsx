/*
 * Lists the log files in a bottom sheet, where some or all can be ticked and then shared or
 * deleted. Ticks are kept as file names, apart from the loaded files, and both buttons stay
 * disabled while nothing is ticked. Deleting asks first, then clears the ticks and loads the list
 * again, so that it shows what is really left.
 */
import { useEffect, useState } from 'react'
import { saveFiles } from '../../../platform/files'
import { Button, confirm, Dots, Sheet, showAppBottomSheet, Tick, toast } from '../../../ui'
import { deleteLogFile, logFiles } from './logFiles'

/** The log files of this device, to be handed on or deleted. */
export const showLogFiles = () => showAppBottomSheet('CheckLogFilesBottomSheet', close => <LogFiles close={close} />)

function LogFiles({ close }: { close: () => void }) {
  // Null while loading, which shows dots; an empty list shows a message instead.
  const [files, setFiles] = useState<readonly File[] | null>(null)
  const [chosen, setChosen] = useState<readonly string[]>([])
  const load = () => logFiles().then(setFiles)
  useEffect(() => void load(), [])
  const toggle = (name: string) =>
    setChosen(chosen.includes(name) ? chosen.filter(other => other !== name) : [...chosen, name])
  const names = files?.map(({ name }) => name) ?? []
  // Comparing lengths is enough because ticks come only from listed names. Without the first test
  // an empty list would count as fully ticked.
  const areAll = names.length > 0 && chosen.length === names.length
  const remove = async () => {
    const text = `确定要删除选中的${chosen.length}个日志文件吗？`
    if (!(await confirm({ name: 'DebugConfirmDialog', title: '提示', text, confirm: '确认', cancel: '取消' }))) return
    // `allSettled` lets the other deletions go on when one fails, and the list is loaded only
    // after all have ended.
    const outcomes = await Promise.allSettled(chosen.map(deleteLogFile))
    // The ticked names may no longer exist, and would otherwise still count for the buttons.
    setChosen([])
    await load()
    if (outcomes.some(({ status }) => status === 'rejected')) toast.error('部分文件删除失败')
    else toast.success('删除成功')
  }
  // Goes through the loaded files, so they are handed on in the order of the list, not of the
  // ticking. `files` can't be null here, as a tick needs a listed file.
  const share = () =>
    saveFiles(
      '日志文件',
      files!.filter(({ name }) => chosen.includes(name)),
    )
  return (
    <Sheet title="日志文件列表" close={close}>
      {!files && <Dots className="h-80 text-bright" />}
      {files?.length === 0 && <p className="py-40 text-center text-14 text-white/64">没有找到日志文件</p>}
      {files?.map(({ name, size }) => (
        <FileRow
          key={name}
          label={`${name} (${Math.ceil(size / 1024)} KB)`}
          on={chosen.includes(name)}
          onClick={() => toggle(name)}
        />
      ))}
      {names.length > 0 && (
        <FileRow label={areAll ? '取消全选' : '全选'} on={areAll} onClick={() => setChosen(areAll ? [] : names)} />
      )}
      <div className="flex gap-12 pt-12 *:flex-1">
        <Button kind="danger" disabled={chosen.length === 0} onClick={remove}>
          删除
        </Button>
        <Button disabled={chosen.length === 0} onClick={share}>{`分享(${chosen.length})`}</Button>
      </div>
    </Sheet>
  )
}

const FileRow = ({ label, on, onClick }: { label: string; on: boolean; onClick: () => void }) => (
  <button
    type="button"
    aria-pressed={on}
    onClick={onClick}
    className="flex min-h-48 w-full items-center gap-12 text-left text-14 transition active:scale-96"
  >
    <Tick on={on} />
    {label}
  </button>
)
