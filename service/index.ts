/*
 * Builds the whole service as one Hono app. The parts are created first, then two Apis get their
 * paths, one for most requests of the app and one for messages and uploads, and both are mounted
 * beside the pictures, voices, shared links and legal pages. Each request first moves the contests
 * on and, unless the drive has answered it, is held to a size limit before it reaches the other
 * handlers. Hono runs handlers in the order in which they were added, so the order of the
 * statements decides what applies to what.
 */
import { type Context, Hono } from 'hono'
import { bodyLimit } from 'hono/body-limit'
import type { ContentfulStatusCode } from 'hono/utils/http-status'
import { mostOfFile } from '../src/contract'
import { devicePaths } from './accounts/devicePaths'
import { profilePaths } from './accounts/Profiles'
import { personaPaths } from './accounts/personaPaths'
import { quotaPaths } from './accounts/quotaPaths'
import { signInPaths } from './accounts/signInPaths'
import { walletPaths } from './accounts/walletPaths'
import { CallRooms } from './calls/CallRooms'
import { callLines, callPaths } from './calls/callPaths'
import { acquaintancePaths } from './characters/acquaintancePaths'
import { albumPaths } from './characters/albums/albumPaths'
import { creationPaths } from './characters/creation/creationPaths'
import { featuringPaths } from './characters/creation/featuringPaths'
import { creatorPaths } from './characters/creatorPaths'
import { decorationPaths } from './characters/decorations/decorationPaths'
import { historyPaths } from './characters/historyPaths'
import { homeScreenIcons } from './characters/homeScreenIcons'
import { interestPaths } from './characters/interests'
import { pictures } from './characters/pictures'
import { storyPaths } from './characters/stories/storyPaths'
import { drawnPaths } from './chats/drawnPaths'
import { modePaths } from './chats/modes/modePaths'
import { replyPaths } from './chats/replyPaths'
import { sharedPages, sharePaths } from './chats/sharePaths'
import { starterPaths } from './chats/starterPaths'
import { collectionPaths } from './collections/collectionPaths'
import { comicPaths } from './comics/comicPaths'
import { commentPaths } from './comments/commentPaths'
import { configPaths } from './configPaths'
import { contestPaths } from './creators/contests/contestPaths'
import { earningPaths } from './creators/earningPaths'
import { faqPaths } from './creators/faq'
import { levelPaths } from './creators/levelPaths'
import { rankPaths } from './creators/rankPaths'
import { feedPaths } from './discovery/feedPaths'
import { popularPaths } from './discovery/popularPaths'
import { searchPaths } from './discovery/searchPaths'
import { drawingPaths } from './drawing/drawingPaths'
import { filmPaths } from './drawing/filmPaths'
import { promptPaths } from './drawing/Prompts'
import { scenePaths } from './drawing/scenePaths'
import { selfiePaths } from './drawing/selfiePaths'
import { storyPicturePaths } from './drawing/storyPicturePaths'
import { legalPages } from './legal'
import { keptMemoryPaths } from './memory/Memories'
import { memoryPaths } from './memory/memoryPaths'
import { pinnedMemoryPaths } from './memory/PinnedMemories'
import { messagePaths } from './messages/messagePaths'
import { notificationPaths } from './notifications/notificationPaths'
import { novelPaths } from './novels/novelPaths'
import { createParts, type ServiceOptions } from './parts'
import { reportPaths } from './reportPaths'
import { Api } from './requests/Api'
import { Refusal, Refused, refusal } from './requests/envelope'
import { Faults } from './requests/Faults'
import { mostOfRequest } from './requests/lengths'
import { taskPaths } from './tasks/taskPaths'
import { testControls } from './testControls'
import { unlockPaths } from './unlocks/unlockPaths'
import { drivePaths } from './uploads/Drive'
import { reviewPaths, uploadedFiles, uploadPaths } from './uploads/uploadPaths'
import { voicePaths, voiceSamples } from './voices/voicePaths'
import { writingPaths } from './writing/writingPaths'

export { practise } from './chats/listening/practise'
export type { Fault } from './requests/Faults'
export { serviceSettings } from './settings'
export { SqliteStorage } from './storage/SqliteStorage'

/** The requests that the service answers, by subject. */
const paths = [
  devicePaths,
  signInPaths,
  profilePaths,
  personaPaths,
  quotaPaths,
  walletPaths,
  configPaths,
  reportPaths,
  interestPaths,
  feedPaths,
  searchPaths,
  popularPaths,
  acquaintancePaths,
  historyPaths,
  creationPaths,
  writingPaths,
  storyPaths,
  creatorPaths,
  modePaths,
  albumPaths,
  featuringPaths,
  decorationPaths,
  collectionPaths,
  commentPaths,
  levelPaths,
  rankPaths,
  contestPaths,
  earningPaths,
  faqPaths,
  notificationPaths,
  novelPaths,
  replyPaths,
  starterPaths,
  sharePaths,
  pinnedMemoryPaths,
  keptMemoryPaths,
  voicePaths,
  unlockPaths,
  reviewPaths,
  drawingPaths,
  promptPaths,
  scenePaths,
  storyPicturePaths,
  selfiePaths,
  filmPaths,
  drawnPaths,
  comicPaths,
  taskPaths,
]

/** Creates the service as a fetch handler. */
export function createService({ clock: real = Date.now, ...options }: ServiceOptions): Hono {
  /** Only tests let more time pass than has passed. */
  let passed = 0
  // Adds the passed time anew at each call, so whoever holds this clock notices at once when a
  // test moves it.
  const parts = createParts({ ...options, clock: () => real() + passed })
  const { settings, clock, sessions, contests } = parts

  const api = new Api({
    clock,
    userOf: key => sessions.userOf(key),
    wasEndedFromAfar: key => sessions.wasEndedFromAfar(key),
    signingSalt: settings.signingSalt,
    responseKey: settings.responseKey,
    // These responses contain the keys of an account.
    isEncrypted: path => /^\/(auth|user)\//.test(path),
  })
  // Each of these functions adds its own paths to the Api. That has to happen before the Api is
  // mounted at the end, because Hono copies the routes that exist at that moment.
  for (const declare of paths) declare(api, parts)
  // The paths of calls and the lines mounted further down are given the same instance.
  const rooms = new CallRooms(parts)
  callPaths(api, parts, rooms)

  const faults = new Faults()
  // Differs from the Api above in how it finds the user: its requests carry a message key, not the
  // key of a session. It also has a response key of its own, encrypts whatever the path is, and
  // lets the faults spoil its responses.
  const messageService = new Api({
    clock,
    userOf: key => sessions.userOfMessageKey(key),
    responseKey: settings.messageResponseKey,
    isEncrypted: () => true,
    spoil: faults.spoil,
  })
  // Uploads belong here, too, so the address for an upload is asked for under /message-service,
  // with the message key. The files themselves are served under /uploads.
  messagePaths(messageService, parts)
  uploadPaths(messageService, parts)

  const service = new Hono()
  service.use((_, next) => {
    try {
      // Runs before the request is handled, so the answer already reflects a contest that has just
      // ended. An error is logged and goes no further, as it has nothing to do with what was
      // asked.
      contests.goOn()
    } catch (error) {
      console.error('A contest could not end', error)
    }
    return next()
  })
  // Waits for the response and then sets the headers, so refusals and unknown addresses get them
  // as well. A header of the same name that a handler has set is replaced.
  service.use(async (c, next) => {
    await next()
    for (const [name, value] of Object.entries(settings.headers)) c.header(name, value)
  })
  // Returns a handler, not a response. The clock is therefore read when a request is refused, not
  // when the service is created, and the code serves both as the status and in the body.
  const refuse = (code: ContentfulStatusCode, message: string) => (c: Context) =>
    c.json(refusal(new Refusal(code, message), clock()), code)
  const nothing = refuse(Refused.notFound, 'There is nothing here.')
  // Whoever has mistyped an address finds the app.
  service.notFound(c => (c.req.header('accept')?.includes('text/html') ? c.redirect('/') : nothing(c)))
  // Backups may be larger than other requests.
  service.route('/api/drive', drivePaths(parts))
  // Stands below the drive on purpose: a request that the drive has answered never gets as far as
  // these limits. Whatever is added further down is covered by them.
  const limit = (maxSize: number) =>
    bodyLimit({ maxSize, onError: refuse(Refused.tooLong, 'This is too much at once.') })
  const [ofRequests, ofFiles] = [limit(mostOfRequest), limit(mostOfFile)]
  // The limit is chosen by the full path, since this runs before anything is mounted at /uploads.
  service.use((c, next) => (c.req.path.startsWith('/uploads/') ? ofFiles : ofRequests)(c, next))
  if (settings.testControls) {
    // The paths that control the faults come before befall, so a test can still reach them while
    // faults are switched on. Everything added after it passes through befall, including the other
    // test controls.
    service.route('/test/faults', faults.paths).use(faults.befall)
    service.route(
      '/test',
      testControls(parts, time => {
        // The amounts add up: after 60,000 twice, the clock is two minutes ahead of Date.now.
        passed += time
      }),
    )
  }
  // The memory and the lines of calls are mounted before /api, whose prefix they share, so they
  // get their requests first. The legal pages at the root come last.
  return service
    .route('/api/memory', memoryPaths(parts))
    .route('/api/call/line', callLines(rooms))
    .route('/api', api.hono)
    .route('/message-service', messageService.hono)
    .route('/pictures', pictures)
    .route('/home-screen', homeScreenIcons(parts))
    .route('/uploads', uploadedFiles(parts))
    .route('/voices', voiceSamples(parts))
    .route('/shared', sharedPages(parts))
    .route('/', legalPages(settings))
}
