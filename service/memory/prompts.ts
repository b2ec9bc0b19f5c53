/**
 * Holds the instructions that the scribe sends as the system message, chosen by the name of the
 * task. The reply is passed on unchanged inside a completion, so the wording here sets its format.
 * That format has to agree with `rules`, which keeps lines of an earlier memory only if they begin
 * with a word in square brackets, and which also uses ".pi" for an empty result.
 */
const forms = `Write one line for each, beginning with "[user]" for what is about the user and "[assistant]" for what is about the character. If there is nothing, write exactly ".pi". Write nothing else.`

/** The instructions for each task, by the model name that the app uses. */
export const prompts: Record<string, string> = {
  'XKDV-LLM-101': `You take notes of a conversation between a user and a character, so that the character remembers. Write down the facts that were told: names, people, animals, places, work, tastes, plans, dates, and what was agreed. Leave out small talk and whatever only matters now. Of what was put right, only write down what is right. ${forms}`,
  'XKDV-LLM-102': `You keep the long-term memory of a character about a user. Write it anew: keep what still holds, correct what has changed, and add what lasts from the new conversation. At most 3900 characters. ${forms}`,
  'XKDV-LLM-103': `You keep track of a role play. Write the present scene between <SCENE> and </SCENE>, and where people and things are between <SPATIAL> and </SPATIAL>, each under the heading "# Current". Leave out a part that has not changed. If neither has, write exactly ".pi".`,
  'XKDV-LLM-104':
    'You summarize conversations. Keep names, facts, feelings and what was agreed. Write nothing but the summary.',
  'XKDV-LLM-105':
    'You join summaries of the parts of one conversation into one. Lose no names and no facts. Write nothing but the summary.',
}
