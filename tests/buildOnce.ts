/*
 * Runs before the tests of a Vitest project, waits for the build, and provides its result and the
 * browser's launch options.
 */
import type { LaunchOptions } from 'playwright-core'
import type { TestProject } from 'vitest/node'
import { built } from '../tools/build.mjs'
import { chromium } from '../tools/chromium.mjs'

declare module 'vitest' {
  interface ProvidedContext {
    build: string
    browser: LaunchOptions
  }
}

export default async function buildOnce(project: TestProject) {
  project.provide('build', await built())
  project.provide('browser', chromium() as LaunchOptions)
}
