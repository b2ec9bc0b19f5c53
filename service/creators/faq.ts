import { getCreatorFaq } from '../../src/contract'
import { leastQuors } from '../accounts/Quors'
import type { Api } from '../requests/Api'
import { prizes } from './contests/Contests'
import { highestWithoutStory, levels, levelThatFades, mostFeatured, mostPublished, rules } from './levels'

const { publicCharacter, featureCharacter, featureCharMsg, featureCharLike, singleCharMaxScore } = rules

/** What creators ask, with answers in Markdown. */
export const faqPaths = (api: Api) =>
  api.own(getCreatorFaq, () => ({ faqList: faq.map((entry, seq) => ({ ...entry, type: 'CreatorLevel', seq })) }))

const faq = [
  {
    question: 'How do I get a creator level?',
    answer: `Make a character and let everybody see it. That brings ${publicCharacter.score} points, and level 1 begins at ${levels[0].minScore}. Each level brings gems once.`,
  },
  {
    question: 'What brings creator score?',
    answer: [
      `- **${publicCharacter.score}** for a public character, up to ${mostPublished} in a month`,
      `- **${featureCharacter.score}** for a featured one, up to ${mostFeatured} in a month`,
      `- **${featureCharMsg.score}** for every ${featureCharMsg.per} messages that others write to your featured characters`,
      `- **${featureCharLike.score}** for every ${featureCharLike.per} of their likes`,
      `\nOne character brings ${singleCharMaxScore} at most. What you do with your own characters doesn't count.`,
    ].join('\n'),
  },
  {
    question: 'Can I lose my level?',
    answer: `Up to level ${levelThatFades - 1}, no. From level ${levelThatFades} on, a little of the score is gone each month. If it is no longer enough, you have a month to win it back.\n\nLevels above ${highestWithoutStory} are for those who have also published a story.`,
  },
  {
    question: 'How do I win a contest?',
    answer: `Open **Search**, then **Contest**, and make a character for the one that is open. When it ends, the three that most others like win ${prizes.join(', ').replace(/, (\d+)$/, ' and $1')} gems. Everybody can enter several and win once.`,
  },
  {
    question: 'How do I earn with stories?',
    answer: `Publish a story. Each message that somebody else writes in it brings you a Quor. From ${leastQuors} on, you can exchange them for gems.`,
  },
  {
    question: 'What is the difference between public and featured?',
    answer:
      'Everybody can find a **public** character. A **featured** one has all that it takes to be met by strangers first: photos, a bio, a description and a greeting. Open one of your characters to see what is still missing.',
  },
]
