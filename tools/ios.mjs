import { readFileSync, writeFileSync } from 'node:fs'
import { isLocal, makeProject, ownScheme, works } from './phoneApp.mjs'
import { drawIcons } from './phoneIcons.mjs'

// Makes the project of the app for iPhones, in `ios/`. Xcode makes the app of it.

await makeProject('ios', { hasPush: false })
describeApp()
await drawIcons('ios/App/App/Assets.xcassets')

const missing = [
  !works('xcodebuild', ['-version']) && 'a Mac with Xcode',
  !works('pod', ['--version']) && 'CocoaPods (`brew install cocoapods`)',
].filter(Boolean)
if (missing.length > 0) {
  console.log(`\nThe project is complete, in ios/. To make the app, you still need ${missing.join(' and ')}.`)
  console.log('There, run this once more.')
} else console.log('\nThe project is complete. Open it with `npx cap open ios`, and run it from there.')

/** Why the app wants to hear and see, which links open it, and that it may ask this machine. */
function describeApp() {
  const path = 'ios/App/App/Info.plist'
  const plist = readFileSync(path, 'utf8')
  const entries = {
    NSMicrophoneUsageDescription: '<string>You can call characters and send them voice messages.</string>',
    NSCameraUsageDescription: '<string>You can take photos for characters, and read codes that sign you in.</string>',
    CFBundleURLTypes: `<array><dict><key>CFBundleURLSchemes</key><array><string>${ownScheme}</string></array></dict></array>`,
    ...(isLocal && { NSAppTransportSecurity: '<dict><key>NSAllowsLocalNetworking</key><true/></dict>' }),
  }
  const lines = Object.entries(entries)
    .filter(([key]) => !plist.includes(key))
    .map(([key, value]) => `\t<key>${key}</key>\n\t${value}\n`)
  writeFileSync(path, plist.replace(/<\/dict>\s*<\/plist>\s*$/, `${lines.join('')}</dict>\n</plist>\n`))
}
