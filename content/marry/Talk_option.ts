/*
 * Builds the answers that a player can pick in the wedding dialogue. Small builders each fix one
 * option type and add the fields it needs, and all of them go through `row`, which gives the rows
 * their common shape. `Talk_stage` lists these options by id, and jump options name a stage id in
 * return, so the two tables form a graph: stage 4 offers option 14, which leads to stage 5. An id
 * that changes in one table must change in the other.
 */
import { TalkOptionType } from "../../src/config/contract/marriage"
import { type Both, both } from "../both"

/**
 * `more` is spread last, so its fields join the common ones and would replace any of the same
 * name. Its texts are stored as given: callers convert them with `both` or, like option 16, pass
 * an object with `en` and `de`.
 */
const row = (id: number, type: TalkOptionType, option: Both, more: object = {}) => ({
  id,
  type,
  option: both(option),
  ...more,
})
/**
 * `jump_stage` is the id of a stage, not its position: there is no stage 7, so stage 8 is the
 * seventh row. Options 14, 15 and 8 lead from stage 4 to 5, to 6 and back to 4.
 */
const jumpTo = (id: number, jump_stage: number, option: Both) =>
  row(id, TalkOptionType.JumpStage, option, { jump_stage })
/**
 * `jump_view` is a plain string, so the type check does not notice a misspelt view.
 */
const openView = (id: number, jump_view: string, option: Both) =>
  row(id, TalkOptionType.OpenView, option, { jump_view })
/**
 * The row holds the question but no action, so a new id here needs its action in the client too.
 */
const confirm = (id: number, option: Both, remind: Both) =>
  row(id, TalkOptionType.Confirm, option, { remind: both(remind) })
/** An option that leads to a divorce. Its question ends with what the couple loses. */
const divorce = (id: number, option: Both, [en, de]: Both) =>
  confirm(id, option, [
    `${en} Any favour above 999 is lost, and neither of you can marry for a week.`,
    `${de} Zuneigung über 999 geht verloren, und ihr könnt beide eine Woche lang nicht heiraten.`,
  ])
/**
 * `marry_type` is 1 for the quiet wedding, 2 for the garden and 3 for the lanterns. The texts must
 * keep the mark `##1` in both languages, as it stands for the price.
 */
const buy = (id: number, marry_type: number, option: Both, remind: Both) =>
  row(id, TalkOptionType.BuyWedding, option, { marry_type, remind: both(remind) })

/** The player's options in the matchmaker's dialogue. The client knows the actions of `Confirm` options by id. */
export default [
  openView(1, "MarryFavorView", ["My friends and flowers", "Meine Freunde und Blumen"]),
  openView(2, "MarryDateView", ["I'd like to ask somebody out", "Ich möchte jemanden einladen"]),
  openView(3, "MarryProposeView", ["I want to propose", "Ich möchte um die Hand anhalten"]),
  confirm(
    5,
    ["It isn't working out", "Es passt nicht mit uns"],
    ["Part as friends? You will both be free again.", "Als Freunde auseinandergehen? Ihr seid dann beide wieder frei."],
  ),
  jumpTo(6, 4, ["Let's plan the wedding", "Lass uns die Hochzeit planen"]),
  confirm(7, ["We call it off", "Wir blasen es ab"], ["Break off the engagement?", "Die Verlobung lösen?"]),
  jumpTo(8, 4, ["Show me the others", "Zeig mir die anderen"]),
  row(9, TalkOptionType.Close, ["Another time", "Ein andermal"]),
  jumpTo(10, 12, ["Show me the other one", "Zeig mir das andere"]),
  buy(
    11,
    1,
    ["Just the two of us", "Nur wir zwei"],
    ["Marry quietly now for ##1 diamonds?", "Jetzt für ##1 Diamanten im Stillen heiraten?"],
  ),
  buy(
    12,
    2,
    ["The garden it is", "Im Garten soll es sein"],
    ["A garden wedding for ##1 vouchers?", "Eine Hochzeit im Garten für ##1 Gutscheine?"],
  ),
  buy(
    13,
    3,
    ["With all the lanterns", "Mit allen Laternen"],
    ["A lantern wedding for ##1 vouchers?", "Eine Hochzeit der Laternen für ##1 Gutscheine?"],
  ),
  jumpTo(14, 5, ["Show me more", "Zeig mir mehr"]),
  jumpTo(15, 6, ["Show me more", "Zeig mir mehr"]),
  row(16, TalkOptionType.ReserveWedding, ["That is our day", "Das ist unser Tag"], {
    remind: { en: "Marry at that time?", de: "Zu dieser Zeit heiraten?" },
  }),
  openView(17, "MarryInviteView", ["Invite guests", "Gäste einladen"]),
  confirm(
    19,
    ["We need another day", "Wir brauchen einen anderen Tag"],
    ["Give up this time? You can choose another.", "Diese Zeit aufgeben? Ihr könnt eine andere wählen."],
  ),
  openView(20, "MarryWeddingInfoView", ["To the hall!", "Auf in den Saal!"]),
  jumpTo(21, 12, ["Let's celebrate again", "Lass uns noch einmal feiern"]),
  jumpTo(22, 13, ["Show me more", "Zeig mir mehr"]),
  jumpTo(23, 16, ["We want to part", "Wir wollen uns trennen"]),
  divorce(
    24,
    ["Ask for it kindly", "Im Guten darum bitten"],
    ["Write to your partner that you want to part?", "Schreiben, dass du dich trennen möchtest?"],
  ),
  divorce(
    25,
    ["Leave without asking", "Ohne zu fragen gehen"],
    [
      "That costs 3000 diamonds. You part in a day, and either of you can still take it back.",
      "Das kostet 3000 Diamanten. In einem Tag seid ihr getrennt, und bis dahin könnt ihr beide es zurücknehmen.",
    ],
  ),
  confirm(
    29,
    ["We stay together", "Wir bleiben zusammen"],
    ["Take back the wish to part?", "Die Trennung zurücknehmen?"],
  ),
  openView(30, "MarryFavorWeekTaskView", ["Kind deeds of the week", "Gute Taten der Woche"]),
  openView(31, "MarryClosetView", ["What shall I wear to weddings?", "Was ziehe ich zu Hochzeiten an?"]),
  openView(32, "MarryPhotoView", ["Show me the album", "Zeig mir das Album"]),
]
