import lines from "../../content/text/smallTalk.json"

/**
 * What the cast talks about: numbers of texts, so that every reader has it in their own language. Lines of one ten are one
 * talk, said by turns; those from `ANSWERS` on fit anything.
 */
const [ANSWERS, END] = [880501, 880600]

const all = Object.keys(lines).map(Number)

const openers = all.filter(line => line < ANSWERS && line % 10 === 1)

export const talks: readonly (readonly number[])[] = openers.map(first =>
  all.filter(line => line >= first && line < first + 10),
)

export const answers: readonly number[] = all.filter(line => line >= ANSWERS && line < END)
