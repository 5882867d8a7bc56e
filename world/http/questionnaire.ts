import { deployment } from "../../src/base/deployment"
import { md5 } from "../../src/base/md5"
import type { World } from "../World"
import { json, type Reply } from "./reply"

const [yes, no] = ["1", "0"]
const choices = (...texts: string[]) =>
  texts.map((text, i) => ({ key: String.fromCharCode(65 + i), text, isOrder: yes }))

/** One question of each kind that forms know; the second shows for those who like the first. */
const form = {
  version: "1",
  questionAndOptions: [
    {
      questionId: 1,
      number: 1,
      type: "radio",
      questionName: "Do you like the story of the First Page?",
      required: yes,
      options: [
        { key: "A", text: "Very much" },
        { key: "B", text: "It will do" },
        { key: "C", text: "Something else", other: true },
      ],
    },
    {
      questionId: 2,
      number: 2,
      type: "checkbox",
      questionName: "What do you like best?",
      link: ["1_1"],
      outOrder: yes,
      minChoice: 1,
      maxChoice: 2,
      options: choices("Treasure boxes", "Pets", "Duels", "The landscapes"),
    },
    {
      questionId: 3,
      number: 3,
      type: "matrix-radio",
      questionName: "How often do you visit …",
      required: no,
      header: [
        { text: "Daily", key: "1" },
        { text: "Sometimes", key: "2" },
      ],
      options: [
        { key: "A", text: "the mine" },
        { key: "B", text: "the shop" },
      ],
    },
    { questionId: 4, number: 4, type: "select", questionName: "Which server?", options: choices("This one") },
    {
      questionId: 5,
      number: 5,
      type: "matrix-checkbox",
      questionName: "Where do you play?",
      header: [
        { text: "At home", key: "1" },
        { text: "On the way", key: "2" },
      ],
      options: [{ key: "A", text: "In the morning" }],
    },
    { questionId: 6, number: 6, type: "input", questionName: "Anything else?", required: no },
  ],
}

/** The service that wants to know what players think. Its answers are kept with the reports. */
export function answerQuestionnaire(world: World, path: string, query: URLSearchParams): Reply | undefined {
  if (path === "/questionnaire/form") return json(form)
  if (path !== "/questionnaire/result") return undefined
  const field = (name: string) => query.get(name) ?? ""
  const sign = md5(field("time") + field("version") + deployment.questionnaireSignSuffix).toUpperCase()
  if (field("flag") !== sign) return { status: 403 }
  world.answers.push({ role: Number(field("roleId")), answers: field("answers") })
  return json({ code: 0 })
}
