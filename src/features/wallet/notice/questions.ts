import type { PlainTextKey } from '../../../i18n'

export interface Question {
  title: PlainTextKey
  /** Some lead to another question. */
  answers: readonly (PlainTextKey | readonly [PlainTextKey, Question])[]
}

export const whyHide: Question = {
  title: 'whyAdUninteresting',
  answers: [
    'itsIrrelevant',
    'itsInappropriate',
    'tooManyAdsRecently',
    'similarAdsTooOften',
    'alreadyBoughtItem',
    'somethingElse',
  ],
}

const harassed: Question = { title: 'whoIsBeingHarassed', answers: ['me', 'someoneIKnow', 'iDontKnowThem'] }
const exploitation: Question = {
  title: 'whatKindOfExploitation',
  answers: ['humanTrafficking', 'sexualExploitation'],
}
const hate: Question = { title: 'howDoesItPromoteHate', answers: ['postingHatefulSpeech', 'organizedHateGroup'] }
const drugs: Question = { title: 'whatKindOfDrugs', answers: ['highRiskDrugs', 'prescriptionDrugs', 'otherDrugs'] }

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
      'sellingRestrictedItems',
      { title: 'whatIsBeingSoldOrPromoted', answers: [['drugs', drugs], 'weapons', 'animals'] },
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
    [
      'scamFraudOrImpersonation',
      {
        title: 'whatKindOfFraudOrScam',
        answers: [
          'misleadingProductOrService',
          'financialOrIdentityScam',
          'fakeCelebrityEndorsement',
          'impersonation',
          'spam',
        ],
      },
    ],
    ['falseInformation', { title: 'whatKindOfFalseInformation', answers: ['health', 'politics', 'socialIssue'] }],
    'unauthorizedPoliticalAd',
    'intellectualProperty',
  ],
}
