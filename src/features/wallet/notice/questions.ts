/*
 * Holds two fixed trees of questions, one on why a notice is hidden and one on why it is reported.
 * Each question has a title and answers, given as translation keys, so text is looked up where it
 * is shown. An answer that is a bare key ends its branch, while a pair of key and question leads
 * on.
 */
import type { PlainTextKey } from '../../../i18n'

/**
 * The type refers to itself, so branches may differ in depth: `whyHide` ends after one question,
 * while `whyReport` asks three on the way through 'bullyingOrUnwantedContact' and
 * 'bullyingOrHarassment'.
 */
export interface Question {
  title: PlainTextKey
  /** Some lead to another question. */
  answers: readonly (PlainTextKey | readonly [PlainTextKey, Question])[]
}

// Notices are about characters of this app, who sell nothing.

export const whyHide: Question = {
  title: 'whyAdUninteresting',
  answers: ['itsIrrelevant', 'itsInappropriate', 'tooManyAdsRecently', 'similarAdsTooOften', 'somethingElse'],
}

/**
 * Follow-up constants must stand above `whyReport`, whose literal reads them while the module
 * loads.
 */
const harassed: Question = { title: 'whoIsBeingHarassed', answers: ['me', 'someoneIKnow', 'iDontKnowThem'] }
const exploitation: Question = {
  title: 'whatKindOfExploitation',
  answers: ['humanTrafficking', 'sexualExploitation'],
}
const hate: Question = { title: 'howDoesItPromoteHate', answers: ['postingHatefulSpeech', 'organizedHateGroup'] }

/**
 * A key can occur in several branches, as 'threateningToShareNudes' does in three, so the last
 * answer alone doesn't tell the path that led to it.
 */
export const whyReport: Question = {
  title: 'whyAreYouReportingAd',
  answers: [
    [
      'problemInvolvingUnder18',
      {
        title: 'howDoesItInvolveUnder18',
        answers: ['threateningToShareNudes', 'seemsLikeSexualExploitation', 'bullyingOrHarassment', 'physicalAbuse'],
      },
    ],
    [
      'bullyingOrUnwantedContact',
      {
        title: 'howIsItBullying',
        answers: ['threateningToShareNudes', ['bullyingOrHarassment', harassed], 'spam'],
      },
    ],
    ['suicideOrSelfInjury', { title: 'whatKindOfSelfHarm', answers: ['suicideOrSelfInjury', 'eatingDisorder'] }],
    [
      'violenceHateOrExploitation',
      {
        title: 'howIsItViolence',
        answers: [
          'credibleThreatToSafety',
          ['seemsLikeExploitation', exploitation],
          'seemsLikeTerrorism',
          'seemsLikeOrganizedCrime',
          'callingForViolence',
          ['promotingHate', hate],
          'showingViolence',
          'animalAbuse',
        ],
      },
    ],
    [
      'adultContent',
      {
        title: 'howIsItAdultContent',
        answers: [
          'threateningToShareNudes',
          'seemsLikeProstitution',
          'seemsLikeSexualExploitation',
          'nudityOrSexualActivity',
        ],
      },
    ],
    'impersonation',
    'intellectualProperty',
  ],
}
