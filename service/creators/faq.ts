/*
 * Answers the request for the creator FAQ with questions and Markdown answers put together from
 * the English texts. The figures in the answers are taken from the score rules, the contest
 * prizes, the least number of Quors and the limits for featured characters, so a change there
 * reaches the FAQ too. The list is built once, when the module loads, and each request adds a type
 * and a running number to its entries.
 */
import { getCreatorFaq } from '../../src/contract'
import { en } from '../../src/i18n/en'
import { filled } from '../../src/i18n/filled'
import { leastQuors } from '../accounts/Quors'
import { featuredFrom } from '../characters/creation/featured'
import type { Api } from '../requests/Api'
import { prizes } from './contests/Contests'
import { rules } from './levels'

const { publicCharacter, featureCharacter, featureCharMsg, featureCharLike, singleCharMaxScore, monthConvRateHigh } =
  rules

/** What creators ask, with answers in Markdown. Each line is a text of its own. */
export const faqPaths = (api: Api) =>
  api.own(getCreatorFaq, () => ({ faqList: faq.map((entry, seq) => ({ ...entry, type: 'CreatorLevel', seq })) }))

/**
 * One item of a Markdown list, ending in the score: a rule with a score of 10 ends in "+10". It
 * has to stay on one line, because the items are joined by single line breaks.
 */
const worth = (text: string, { score }: { score: number }) => `- ${text}** +${score}**`

/**
 * The order here is what `seq` counts, from 0. Blank lines part the paragraphs of an answer. The
 * carry-over is stored as a fraction and shown as a percentage, so 0.95 becomes 95.
 */
const faq = [
  {
    question: en.howCreatorLevelSystemWorks,
    answer: [en.creatorScoreSetsLevel, en.createPublicToUnlockLevel1, en.levelRewardOnce].join('\n\n'),
  },
  {
    question: en.howToGainCreatorScore,
    answer: [
      [
        worth(filled(en.createPerNewPublic, publicCharacter.per), publicCharacter),
        worth(filled(en.createPerNewFeatured, featureCharacter.per), featureCharacter),
        worth(filled(en.perNewMessages, featureCharMsg.per), featureCharMsg),
        worth(filled(en.perLikesReceived, featureCharLike.per), featureCharLike),
      ].join('\n'),
      en.publishingScoreLimit,
      filled(en.maxCumulativeCreatorScoreNote, singleCharMaxScore),
    ].join('\n\n'),
  },
  {
    question: en.eachNewMonth,
    answer: [
      `**${en.level3AndBelow}**\n${en.creatorScoreCarriesOver}`,
      `**${en.level4AndAbove}**\n${filled(en.creatorScoreCarryOver, 100 * monthConvRateHigh)}`,
      en.levelProtectionPeriod,
      en.levelAdjustedAfterProtection,
      en.upperLevelsForStoryCreators,
    ].join('\n\n'),
  },
  { question: en.contest, answer: filled(en.contestRule, ...prizes) },
  {
    question: en.understandingEarnings,
    answer: [en.noEarningsYetHint, filled(en.exchangeAtLeast, leastQuors)].join('\n\n'),
  },
  {
    question: en.whatsTheDifferenceBetweenPublicAndFeatured,
    answer: [
      en.publicExposureHint,
      `**${en.featuredCharacterRequirements}**`,
      filled(
        en.featuredTextRequirements,
        featuredFrom.featuredCharacterBioLength,
        featuredFrom.featuredCharacterDescriptionLength,
        featuredFrom.featuredCharacterGreetingLength,
      ),
    ].join('\n\n'),
  },
]
