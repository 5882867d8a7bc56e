import lines from "../../content/text/smallTalk.json"

// Ids of texts that bots write in the chat. Ten consecutive ids are the lines of one conversation.
/** The first of the texts that fit any message. */
const ANSWERS = 880501
/** The id after the last text. */
const END = 880600

const all = Object.keys(lines).map(Number)

const openers = all.filter(line => line < ANSWERS && line % 10 === 1)

export const talks: readonly (readonly number[])[] = openers.map(first =>
  all.filter(line => line >= first && line < first + 10),
)

export const answers: readonly number[] = all.filter(line => line >= ANSWERS && line < END)
