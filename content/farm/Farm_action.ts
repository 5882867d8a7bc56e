import { type Both, both } from "../both"

// Values of `type`: whom the entry shows
const own = 0
/** Another player, whose farm can be visited. */
const neighbour = 1
const other = 2

/** Kinds of log entries, by the ids that the server uses. */
const actions: [macro: string, type: number, text: Both][] = [
  ["HARVEST", own, ["Harvested: %s, %s oil", "Geerntet: %s, %s Öl"]],
  ["BARN", own, ["The barn has reached level %s", "Die Scheune hat Stufe %s erreicht"]],
  ["MILL", own, ["The mill has reached level %s", "Die Mühle hat Stufe %s erreicht"]],
  ["HOTHOUSE", own, ["The hothouse has reached level %s", "Das Gewächshaus hat Stufe %s erreicht"]],
  ["ROBBED", neighbour, ["Sent a thief: %s, fruits gone: %s", "Hat einen Dieb geschickt: %s, Früchte weg: %s"]],
  ["STOLE", neighbour, ["Your thief brought %s oil from there", "Dein Dieb brachte von dort %s Öl"]],
  ["CAUGHT", neighbour, ["Your thief was driven off", "Dein Dieb wurde verjagt"]],
  ["DROVE_OFF", other, ["You drove this thief off: %s is safe", "Du hast diesen Dieb verjagt: %s ist sicher"]],
  ["HELPED", neighbour, ["Drove a thief off your field: %s is safe", "Hat einen Dieb verjagt: %s ist sicher"]],
  [
    "WATERED",
    neighbour,
    ["Watered your field: %s, %s minutes faster", "Hat dein Feld gegossen: %s, %s Minuten schneller"],
  ],
]

export default actions.map(([serv_macro, type, text], i) => ({
  id: i + 1,
  serv_macro,
  name: both(text),
  type,
  desc: both(text),
}))
