import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { ownHero } from "../../shared/loadouts/heroModel"

/** The village's crossroads, relative to the page's centre. */
const crossing = { x: 8, y: -118 }
/** The places where the hero stops, relative to the page's centre. */
const stops = [
  { x: 52, y: -360 },
  { x: -66, y: -14 },
  { x: 150, y: -128 },
  { x: -130, y: -54 },
  { x: -110, y: -330 },
]
/** Units per second at scale 1. */
const SPEED = 90
/** In seconds. */
const SHORTEST_REST = 2
/** In seconds. */
const LONGEST_REST = 6

type Place = Readonly<{ x: number; y: number }>

/** Coroutine that lets the hero walk around the village. */
export function* stroll(view: BaseView, ground: Node) {
  const hero = view.getUnitModel(view.addUnitModel(ownHero(ground)))!
  let here: Place = stops[0]!
  const stand = (at: Place) => {
    here = at
    hero.position = at
    hero.scale = sizeAt(at)
  }
  stand(here)
  for (;;) {
    yield coroutine.wait(SHORTEST_REST + (LONGEST_REST - SHORTEST_REST) * Math.random())
    const others = stops.filter(place => place !== here)
    for (const goal of [crossing, others[Math.floor(others.length * Math.random())]!]) {
      const from = here
      const seconds = Math.hypot(goal.x - from.x, goal.y - from.y) / (SPEED * sizeAt(goal))
      hero.direction = goal.x < from.x ? -1 : 1
      hero.aniName = "run"
      view
        .addTween(0, 1, seconds, (_, way) =>
          stand({ x: from.x + (goal.x - from.x) * way, y: from.y + (goal.y - from.y) * way }),
        )
        .start()
      yield coroutine.wait(seconds)
      stand(goal)
    }
    hero.aniName = "idle"
  }
}

/** The hero's scale, which gets smaller towards the top of the page. */
function sizeAt({ y }: Place): number {
  return 1.6 - (y + 360) / 700
}
