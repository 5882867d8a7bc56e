/*
 * Lists the kinds of farm log entries with their texts. Each action holds a macro, a log type and
 * a pair of texts, and the export uses that pair for both name and desc. The %s placeholders carry
 * no names, so the values they stand for must come in the same order in both languages.
 */
import { FarmLogType } from "../../src/config/contract/farm"
import { type Both, both } from "../both"

const { Own, Neighbour, Other } = FarmLogType

/** Kinds of log entries, by the ids that the server uses. */
const actions: [macro: string, type: FarmLogType, text: Both][] = [
  ["HARVEST", Own, ["Harvested: %s, %s oil", "Geerntet: %s, %s Öl"]],
  ["BARN", Own, ["The barn has reached level %s", "Die Scheune hat Stufe %s erreicht"]],
  ["MILL", Own, ["The mill has reached level %s", "Die Mühle hat Stufe %s erreicht"]],
  ["HOTHOUSE", Own, ["The hothouse has reached level %s", "Das Gewächshaus hat Stufe %s erreicht"]],
  ["ROBBED", Neighbour, ["Sent a thief:\n%s, fruits gone: %s", "Hat einen Dieb geschickt:\n%s, Früchte weg: %s"]],
  ["STOLE", Neighbour, ["Your thief brought %s oil from there", "Dein Dieb brachte von dort %s Öl"]],
  ["CAUGHT", Neighbour, ["Your thief was driven off", "Dein Dieb wurde verjagt"]],
  ["DROVE_OFF", Other, ["You drove this thief off: %s is safe", "Du hast diesen Dieb verjagt: %s ist sicher"]],
  ["HELPED", Neighbour, ["Drove a thief off your field: %s is safe", "Hat einen Dieb verjagt: %s ist sicher"]],
  [
    "WATERED",
    Neighbour,
    ["Watered your field: %s, %s minutes faster", "Hat dein Feld gegossen: %s, %s Minuten schneller"],
  ],
]

/**
 * Ids follow the position: HARVEST is 1 and WATERED is 10. New kinds belong at the end, or later
 * ids shift.
 */
export default actions.map(([serv_macro, type, text], i) => ({
  id: i + 1,
  serv_macro,
  name: both(text),
  type,
  desc: both(text),
}))
