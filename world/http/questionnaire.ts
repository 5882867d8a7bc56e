/*
 * Offers players a survey in English or German and collects what they reply. One path returns the
 * form, built for the language in the query. The other compares a signature with the query's
 * `flag` before it appends the answers and drops the oldest surplus. Answers stay the text that
 * arrived and aren't checked against the form.
 */
import type { Both } from "../../content/both"
import { deployment } from "../../src/base/deployment"
import { md5 } from "../../src/base/md5"
import type { World } from "../World"
import { json, type Reply } from "./reply"

/** Number of the latest answers that are kept. */
const MAX_ANSWERS = 100

/**
 * Flags in the form are strings, not booleans.
 */
const yes = "1"
const no = "0"
/** A form with each type of question that the client shows. The fifth appears after the first answer to the first. */
const formIn = (language: string) => {
  // Takes a pair of English and German. Any language but "de", even a missing one, gives English.
  const say = (...[en, de]: Both) => (language === "de" ? de : en)
  // Keys follow the position, from "A" for index 0 to "D" for index 3, so reordering the texts
  // changes what a stored key means.
  const choices = (...texts: Both[]) =>
    texts.map((text, i) => ({ key: String.fromCharCode(65 + i), text: say(...text), isOrder: yes }))
  return {
    version: "1",
    questionAndOptions: [
      {
        questionId: 1,
        number: 1,
        type: "radio",
        questionName: say("Do you like the story of the First Page?", "Gefällt dir die Geschichte der ersten Seite?"),
        required: yes,
        options: [
          { key: "A", text: say("Very much", "Sehr") },
          { key: "B", text: say("It will do", "Geht so") },
          { key: "C", text: say("Not really", "Eher nicht"), other: true },
        ],
      },
      {
        questionId: 2,
        number: 2,
        type: "matrix-radio",
        questionName: say("How often do you visit these places?", "Wie oft besuchst du diese Orte?"),
        required: no,
        header: [
          { text: say("every day", "täglich"), key: "1" },
          { text: say("sometimes", "manchmal"), key: "2" },
        ],
        options: [
          { key: "A", text: say("The mine", "Die Mine") },
          { key: "B", text: say("The shop", "Der Laden") },
        ],
      },
      {
        questionId: 3,
        number: 3,
        type: "matrix-checkbox",
        questionName: say("Where do you play?", "Wo spielst du?"),
        header: [
          { text: say("at home", "zu Hause"), key: "1" },
          { text: say("on the way", "unterwegs"), key: "2" },
        ],
        options: [{ key: "A", text: say("In the morning", "Morgens") }],
      },
      { questionId: 4, number: 4, type: "input", questionName: say("Anything else?", "Noch etwas?"), required: no },
      {
        questionId: 5,
        number: 5,
        type: "checkbox",
        questionName: say("What do you like best?", "Was magst du am liebsten?"),
        link: ["1_1"],
        outOrder: yes,
        minChoice: 1,
        maxChoice: 2,
        options: choices(
          ["Treasure boxes", "Schatzkisten"],
          ["Pets", "Begleiter"],
          ["Duels", "Duelle"],
          ["The landscapes", "Die Landschaften"],
        ),
      },
    ],
  }
}

/** Serves the questionnaire and stores the answers in `world.answers`. */
export function answerQuestionnaire(world: World, path: string, query: URLSearchParams): Reply | undefined {
  if (path === "/questionnaire/form") return json(formIn(query.get("language") ?? ""))
  // Undefined tells the caller that the path isn't handled here, unlike a reply that refuses.
  if (path !== "/questionnaire/result") return undefined
  const field = (name: string) => query.get(name) ?? ""
  // The order of the joined parts matters, as does the case: the comparison is exact, so a `flag`
  // in lower case gets status 403.
  const sign = md5(field("time") + field("version") + deployment.questionnaireSignSuffix).toUpperCase()
  if (field("flag") !== sign) return { status: 403 }
  // A missing `roleId` is stored as 0, because `Number("")` is 0.
  world.answers.push({ role: Number(field("roleId")), answers: field("answers") })
  // Up to 100 answers the count is zero or negative, and `splice` removes nothing. With 101 it
  // removes one from the front, the oldest.
  world.answers.splice(0, world.answers.length - MAX_ANSWERS)
  return json({ code: 0 })
}
