import type { RouteTable } from '../navigation'

export type TestersPage = '/AllBot' | '/debugMirabendConfig' | '/debugTools' | '/deviceDiskStats'

interface Tools {
  pages: Partial<Pick<RouteTable, TestersPage>>
  start?: () => Promise<void>
}

/**
 * Testers have more pages. In the app for everybody, their code isn't there: the build leaves it out, as long as the
 * condition is written out like this.
 */
export const testersTools: Tools =
  import.meta.env.VITE_FLAVOR === 'develop' || import.meta.env.VITE_FLAVOR === 'test'
    ? {
        pages: {
          '/AllBot': () => import('../features/debug/characters/AllBotPage'),
          '/debugMirabendConfig': () => import('../features/debug/memory/DebugMirabendConfigPage'),
          '/debugTools': () => import('../features/debug/DebugToolsPage'),
          '/deviceDiskStats': () => import('../features/debug/disk/DeviceDiskStatsPage'),
        },
        start: async () => (await import('../features/debug/start')).startForTesters(),
      }
    : { pages: {} }
