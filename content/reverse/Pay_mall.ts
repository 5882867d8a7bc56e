import { bundle, eventBundle } from "../payment/bundle"
import { stepBundles } from "./stepBundles"

const [WAR, CUSTOM] = [83, 12]
const [diamond, box, bone, scroll] = [2, 1001, 1086, 1012]

export default [
  eventBundle(WAR, 1, 83001, 0, "A bone to begin with", "Ein Knochen zum Anfang", [[bone, 20]]),
  eventBundle(WAR, 3, 83002, 1, "A good meal", "Eine gute Mahlzeit", [
    [bone, 60],
    [diamond, 60],
  ]),
  eventBundle(WAR, 2, 83003, 5, "A feast for the pack", "Ein Festmahl fürs Rudel", [
    [bone, 250],
    [box, 100],
    [scroll, 10],
  ]),
  ...stepBundles.map(({ id, price }) => ({
    ...bundle(id, CUSTOM, price, "Victor's share", "Anteil des Siegers"),
    buy_times: 1,
    ratio: 4,
    conditon: ["act_type", WAR, [1, 9999]],
  })),
]
