/*
 * Serves the terms of service and the privacy policy as complete HTML pages. Both texts are lists
 * of sections that page turns into headings and paragraphs. The terms are the same for every
 * service, while the privacy policy is put together from the settings at each request, so that it
 * tells what this particular service passes on. The pages need no script, and their only outside
 * file is the font, whose address the build provides through the ?url import.
 */
import roboto from '@fontsource-variable/roboto/files/roboto-latin-wght-normal.woff2?url'
import { Hono } from 'hono'
import { html } from 'hono/html'
import type { ServiceSettings } from './settings'

/**
 * A tuple with a rest element: the first text is the heading, and any number of paragraphs may
 * follow, even none.
 */
type Section = [heading: string, ...paragraphs: string[]]

/**
 * Fixed text, so nothing in it may depend on how a service is set up. What does belongs in the
 * privacy policy.
 */
const terms: Section[] = [
  [
    'Who it is for',
    'Quorvel is for adults: you must be 18 or older, and older still where the law where you live says so.',
  ],
  [
    'Who you talk to',
    'The characters are made up, or long dead. No person reads along or answers. They can be wrong, and with great confidence, so do not take medical, legal or money matters from them.',
    'If you are in despair, please talk to somebody near you or call a local helpline. A character cannot come over.',
  ],
  [
    'What you write and make',
    'It is yours. Please leave out what would hurt others: nothing sexual about minors, no threats, no hatred, no private details of other people, no works that belong to somebody else.',
  ],
  ['Gems', 'Gems are play money. Nobody can buy them, sell them or pay them out.'],
  [
    'No promises',
    'The service runs on the computer on which somebody started it. When that computer sleeps, so does Quorvel, and if its files are lost, your chats may be, too. Keep a copy of what matters to you.',
  ],
]

/**
 * Four settings change the text, and what it says must stay true for each combination. The
 * sentence about having no advertisers, trackers or partners appears only if neither reportUrl nor
 * hasAdvertiser is set. Optional paragraphs are spread from an array, so an empty one leaves no
 * gap: the first section has three paragraphs with none of these settings and six with all of
 * them. smsUrl instead chooses between two versions of one paragraph. Of the addresses, only the
 * host is shown, without path or parameters. A new setting that sends data elsewhere needs its
 * sentence here.
 */
const privacy = ({ reportUrl, hasAdvertiser, smsUrl, phonePush }: ServiceSettings): Section[] => [
  [
    'Where your data is',
    `In two places: in this app on your device, and in one file on the computer that runs the service.${reportUrl || hasAdvertiser ? '' : ' It has no advertisers, no trackers and no partners.'}`,
    ...(reportUrl
      ? [
          `Once you have signed in, those who make the app are told what is tapped in it, and of errors, at ${new URL(reportUrl).host}. Your number here goes with it, but nothing that you write, say or search for.`,
        ]
      : []),
    ...(hasAdvertiser ? ['On phones, an advertiser shows ads to those who want a reward, and asks them first.'] : []),
    'The service sends nothing of it anywhere else, with few exceptions. Whoever runs it can let other programs answer for the characters, speak, listen or draw. Each of them gets what it needs for that: the chats that it answers, what is said, or what a picture should show.',
    'And if you want to be told that a character has written while the app is closed, the maker of your browser brings the notice. It is sealed, so they cannot read it.',
    ...(phonePush ? ['In the app for phones, Google brings it, and could read it.'] : []),
  ],
  [
    'What the service keeps',
    'What you tell it about yourself (name, birthday, gender, interests, picture), your e-mail address and phone number if you sign in with them, the devices on which you are signed in, your chats and what you make, what you like, and a list of what was tapped in the app, of which the oldest entries go first.',
    smsUrl
      ? `Sign-in codes for e-mail addresses appear where the service was started. Those for phone numbers are sent by ${new URL(smsUrl).host}, which learns the number.`
      : 'Sign-in codes are not sent by mail or phone. They appear where the service was started.',
  ],
  [
    'Who can read it',
    'You, and whoever can open the files of the computer that runs the service. If that is not your own computer, trust its owner as you would trust the owner of a diary with your name on it.',
    'What you share as a link can be read by whoever has the link.',
  ],
  [
    'How to delete it',
    'In the app, under Settings and My Account, “Delete account” deletes everything that the service keeps about you, at once and for good. Removing the app, or the data of this website in your browser, deletes what is on your device.',
  ],
]

/**
 * The paths are relative to where this is mounted, which is the root of the service. page is
 * defined further down, which works because it is first called when a request arrives.
 */
export const legalPages = (settings: ServiceSettings) =>
  new Hono()
    .get('/tos', c => c.html(page('Terms of Service', 'What you and Quorvel can expect of each other.', terms)))
    .get('/privacy', c => c.html(page('Privacy Policy', 'Short, because there is little to tell.', privacy(settings))))

/**
 * The html tag escapes plain strings but leaves the results of other html calls as they are, and
 * joins arrays without commas. That is why the sections are built with nested html calls: their
 * tags survive, while headings and paragraphs appear as the text they are.
 */
const page = (title: string, introduction: string, sections: Section[]) => html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <meta name="color-scheme" content="dark" />
    <title>${title} · Quorvel</title>
    <style>
      @font-face { font-family: Roboto; font-weight: 100 900; src: url(${roboto}) }
      body { margin: 0; background: #0a0a0a; color: #ffffffcc; font: 16px/1.6 Roboto, system-ui, sans-serif; }
      main { max-width: 600px; margin: 0 auto; padding: 40px 24px 64px; }
      h1 { margin: 0; color: #fff; font-size: 32px; line-height: 38px; }
      h2 { margin: 40px 0 8px; color: #fff; font-size: 18px; line-height: 24px; }
      p { margin: 8px 0 0; text-wrap: pretty; }
      h1 + p { color: #ffffffa3; }
    </style>
  </head>
  <body>
    <main>
      <h1>${title}</h1>
      <p>${introduction}</p>
      ${sections.map(([heading, ...paragraphs]) => html`<h2>${heading}</h2>${paragraphs.map(text => html`<p>${text}</p>`)}`)}
    </main>
  </body>
</html>`
