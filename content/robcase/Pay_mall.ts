import { bundle, eventBundle } from "../payment/bundle"

const PASS = 10
const wheel = 4004
const [diamond, box, footprint, sweet, light] = [2, 1001, 1153, 1154, 1155]

export default [
  eventBundle(wheel, 1, 40401, 0, "A spare battery", "Eine Ersatzbatterie", [[light, 1]]),
  eventBundle(wheel, 3, 40402, 1, "Detective's kit", "Detektivkoffer", [
    [light, 5],
    [footprint, 2],
  ]),
  eventBundle(wheel, 3, 40403, 5, "A lamp for each hand", "Eine Lampe für jede Hand", [
    [light, 30],
    [sweet, 30],
    [box, 50],
  ]),
  eventBundle(wheel, 0, 40404, 10, "Floodlight", "Flutlicht", [
    [light, 65],
    [sweet, 60],
    [diamond, 600],
  ]),
  { ...bundle(40405, PASS, 5, "Hunters' pass", "Jägerpass", [[diamond, 300]]), buy_times: 1 },
  { ...bundle(40406, PASS, 10, "Chief's pass", "Chefpass", [[diamond, 600]]), buy_times: 1 },
]
