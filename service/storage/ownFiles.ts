import { existsSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'

const projectAround = (folder: string): string =>
  existsSync(join(folder, 'package.json')) ? folder : projectAround(dirname(folder))

const service = join(projectAround(import.meta.dirname), 'service')

/** What comes with the service, by its path there. It is found wherever the process works, also by built code. */
export const ownFile = (path: string): string => join(service, path)

export const ownText = (path: string): string => readFileSync(ownFile(path), 'utf8')
