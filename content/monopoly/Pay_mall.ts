import { bundle, eventBundle } from "../payment/bundle"

const [town, card, CUSTOM] = [4003, 6, 12]
const [diamond, box, coin, sprig] = [2, 1001, 1401, 1042]

export default [
  { ...bundle(19015, card, 10, "Double card", "Doppelkarte"), buy_times: 1 },
  eventBundle(town, 1, 400301, 0, "A welcome gift", "Ein Willkommensgeschenk", [[sprig, 2]]),
  { ...eventBundle(town, 3, 400302, 3, "Once more round", "Noch eine Runde", []), type: CUSTOM },
  eventBundle(town, 0, 400303, 10, "The mayor's purse", "Der Beutel des Bürgermeisters", [
    [sprig, 40],
    [coin, 250],
    [box, 50],
    [diamond, 600],
  ]),
]
