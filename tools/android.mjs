import { copyFileSync, existsSync, readFileSync, writeFileSync } from 'node:fs'
import { fail, isLocal, makeProject, ownScheme, run, url, works } from './phoneApp.mjs'
import { drawIcons, drawNoticeIcon, ground, noticeIcon } from './phoneIcons.mjs'

// Makes the project of the app for Android, in `android/`, and its package if the tools for that are there.

// Without its file, the plug-in for notices that come while the app is closed would end the app.
const pushFile = process.env.GOOGLE_SERVICES
if (pushFile && !existsSync(pushFile)) fail(`GOOGLE_SERVICES names a file that isn't there: ${pushFile}`)

await makeProject('android', { hasPush: Boolean(pushFile) })
allowMicrophoneAndCamera()
openLinks()
showOurIcon()
const resources = 'android/app/src/main/res'
await drawIcons(resources)
writeFileSync(`${resources}/drawable/${noticeIcon}.png`, await drawNoticeIcon())
const colour = `${resources}/values/ic_launcher_background.xml`
writeFileSync(colour, readFileSync(colour, 'utf8').replace(/#\w+(?=<)/, ground))
if (pushFile) copyFileSync(pushFile, 'android/app/google-services.json')

const missing = [
  !works('java', ['-version']) && 'a Java development kit, version 21 (for example `apt-get install openjdk-21-jdk`)',
  !sdk() && 'the Android SDK (it comes with Android Studio; then set ANDROID_HOME to its folder)',
].filter(Boolean)
if (missing.length > 0) {
  console.log(
    `\nThe project is complete, in android/. To make the package, this machine still needs ${missing.join(', and ')}.`,
  )
} else {
  run('./gradlew', ['assembleDebug'], 'android')
  console.log('\nThe package is android/app/build/outputs/apk/debug/app-debug.apk.')
  console.log('Install it with `adb install`, followed by that path.')
}
if (isLocal)
  console.log(`The phone finds the service on this machine after \`adb reverse tcp:${port()} tcp:${port()}\`.`)

/** Calls and photos need them. The phone still asks its user. */
function allowMicrophoneAndCamera() {
  const path = 'android/app/src/main/AndroidManifest.xml'
  const manifest = readFileSync(path, 'utf8')
  const names = ['RECORD_AUDIO', 'MODIFY_AUDIO_SETTINGS', 'CAMERA', 'VIBRATE'].filter(name => !manifest.includes(name))
  const lines = names.map(name => `    <uses-permission android:name="android.permission.${name}" />\n`).join('')
  writeFileSync(path, manifest.replace('</manifest>', `${lines}</manifest>`))
}

/** The phone offers the app for links to its address, and for those that begin with a name of its own. */
function openLinks() {
  const path = 'android/app/src/main/AndroidManifest.xml'
  const manifest = readFileSync(path, 'utf8')
  const { protocol, hostname } = new URL(url)
  const sources = [
    `android:scheme="${ownScheme}"`,
    ...(isLocal ? [] : [`android:scheme="${protocol.slice(0, -1)}" android:host="${hostname}"`]),
  ]
  const filters = sources
    .filter(source => !manifest.includes(source))
    .map(
      source => `
            <intent-filter>
                <action android:name="android.intent.action.VIEW" />
                <category android:name="android.intent.category.DEFAULT" />
                <category android:name="android.intent.category.BROWSABLE" />
                <data ${source} />
            </intent-filter>
`,
    )
  writeFileSync(path, manifest.replace('        </activity>', `${filters.join('')}        </activity>`))
}

/** On notices that the phone shows by itself. */
function showOurIcon() {
  const path = 'android/app/src/main/AndroidManifest.xml'
  const manifest = readFileSync(path, 'utf8')
  const name = 'com.google.firebase.messaging.default_notification_icon'
  if (manifest.includes(name)) return
  const line = `        <meta-data android:name="${name}" android:resource="@drawable/${noticeIcon}" />\n`
  writeFileSync(path, manifest.replace('    </application>', `${line}    </application>`))
}

function port() {
  return new URL(url).port || '80'
}

function sdk() {
  return [process.env.ANDROID_HOME, process.env.ANDROID_SDK_ROOT].find(folder => folder && existsSync(folder))
}
