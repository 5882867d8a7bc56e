import { type Both, both } from "../both"

enum Does {
  Close = 0,
  GoTo = 1,
  Open = 2,
  Reserve = 3,
  Buy = 4,
  Confirm = 5,
}

const say = (id: number, type: Does, option: Both, more: object = {}) => ({ id, type, option: both(option), ...more })
const goTo = (id: number, jump_stage: number, option: Both) => say(id, Does.GoTo, option, { jump_stage })
const open = (id: number, jump_view: string, option: Both) => say(id, Does.Open, option, { jump_view })
const ask = (id: number, option: Both, remind: Both) => say(id, Does.Confirm, option, { remind: both(remind) })
const buy = (id: number, marry_type: number, option: Both, remind: Both) =>
  say(id, Does.Buy, option, { marry_type, remind: both(remind) })

/** What players can say to the matchmaker. What confirmed ones do follows from their ids. */
export default [
  open(1, "MarryFavorView", ["My friends and flowers", "Meine Freunde und Blumen"]),
  open(2, "MarryDateView", ["I'd like to ask somebody out", "Ich möchte jemanden einladen"]),
  open(3, "MarryProposeView", ["I want to propose", "Ich möchte um die Hand anhalten"]),
  ask(
    5,
    ["It isn't working out", "Es passt nicht mit uns"],
    ["Part as friends? You will both be free again.", "Als Freunde auseinandergehen? Ihr seid dann beide wieder frei."],
  ),
  goTo(6, 4, ["Let's plan the wedding", "Lass uns die Hochzeit planen"]),
  ask(7, ["We call it off", "Wir blasen es ab"], ["Break off the engagement?", "Die Verlobung lösen?"]),
  goTo(8, 4, ["Show me the others", "Zeig mir die anderen"]),
  say(9, Does.Close, ["Another time", "Ein andermal"]),
  goTo(10, 12, ["Show me the other one", "Zeig mir das andere"]),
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
  goTo(14, 5, ["Show me more", "Zeig mir mehr"]),
  goTo(15, 6, ["Show me more", "Zeig mir mehr"]),
  say(16, Does.Reserve, ["That is our day", "Das ist unser Tag"], {
    remind: { en: "Marry at that time?", de: "Zu dieser Zeit heiraten?" },
  }),
  open(17, "MarryInviteView", ["Invite guests", "Gäste einladen"]),
  ask(
    19,
    ["We need another day", "Wir brauchen einen anderen Tag"],
    ["Give up this time? You can choose another.", "Diese Zeit aufgeben? Ihr könnt eine andere wählen."],
  ),
  open(20, "MarryWeddingInfoView", ["To the hall!", "Auf in den Saal!"]),
  goTo(21, 12, ["Let's celebrate again", "Lass uns noch einmal feiern"]),
  goTo(22, 13, ["Show me more", "Zeig mir mehr"]),
  goTo(23, 16, ["We want to part", "Wir wollen uns trennen"]),
  ask(
    24,
    ["Ask for it kindly", "Im Guten darum bitten"],
    ["Write to your partner that you want to part?", "Schreiben, dass du dich trennen möchtest?"],
  ),
  ask(
    25,
    ["Leave without asking", "Ohne zu fragen gehen"],
    [
      "That costs 3000 diamonds. You part in a day, and either of you can still take it back.",
      "Das kostet 3000 Diamanten. In einem Tag seid ihr getrennt, und bis dahin könnt ihr beide es zurücknehmen.",
    ],
  ),
  ask(29, ["We stay together", "Wir bleiben zusammen"], ["Take back the wish to part?", "Die Trennung zurücknehmen?"]),
  open(30, "MarryFavorWeekTaskView", ["Kind deeds of the week", "Gute Taten der Woche"]),
  open(31, "MarryClosetView", ["What shall I wear to weddings?", "Was ziehe ich zu Hochzeiten an?"]),
  open(32, "MarryPhotoView", ["Show me the album", "Zeig mir das Album"]),
]
