import { eventBundle } from "../payment/bundle"
import { pools, TICKET } from "./pools"

const [diamond, box] = [2, 1001]

export default pools.flatMap(({ type, food }) => {
  const id = type * 1000
  return [
    eventBundle(type, 1, id + 1, 0, "One on the house", "Eine aufs Haus", [[TICKET, 1]]),
    eventBundle(type, 5, id + 2, 1, "A handful of tickets", "Eine Handvoll Karten", [
      [TICKET, 5],
      [box, 10],
    ]),
    eventBundle(type, 3, id + 3, 5, "A roll of tickets", "Eine Rolle Karten", [
      [TICKET, 30],
      [food, 50],
    ]),
    eventBundle(type, 0, id + 4, 10, "The whole ticket booth", "Die ganze Kartenbude", [
      [TICKET, 65],
      [food, 100],
      [diamond, 600],
    ]),
  ]
})
