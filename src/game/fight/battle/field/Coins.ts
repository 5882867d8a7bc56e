import { V2 } from "../../../../base/V2"
import { cameraMgr } from "../../../../core/cameraMgr"
import { Sprite } from "../../../../engine/components/Sprite"
import { Node } from "../../../../engine/Node"
import { Swarm } from "./Swarm"

const SIZE = 19
const GRAVITY = 1100
/** Share of a coin's vertical speed that remains after it hits the ground. */
const BOUNCE = 0.42
/** Seconds until the first coin flies to the gold counter. */
const REST = 0.62
/** Seconds between two coins. */
const PAUSE = 0.05
/** Seconds for which a coin flies. */
const FLIGHT_TIME = 0.42

interface Coin {
  readonly node: Node
  /** Position before the flight to the counter. */
  readonly start: V2
  time: number
  rest: number
  speedX: number
  speedY: number
  ground: number
}

/** Draws coins that jump out of killed monsters, bounce, and fly to the player's gold counter. */
export class Coins {
  readonly #coins: Swarm<Coin>

  constructor(parent: Node) {
    this.#coins = new Swarm(40, () => {
      const node = new Node("coin")
      node.setSize(SIZE, SIZE)
      node.add(Sprite).picture = "field/coin"
      parent.addChild(node)
      return { node, start: new V2(), time: 0, rest: 0, speedX: 0, speedY: 0, ground: 0 }
    })
  }

  /** Adds some coins at a point of the ground. */
  scatter(x: number, y: number, count: number): void {
    for (let i = 0; i < count; i++) {
      const coin = this.#coins.wake()
      if (!coin) return
      coin.time = 0
      coin.rest = REST + i * PAUSE
      coin.speedX = (Math.random() - 0.4) * 190
      coin.speedY = 250 + Math.random() * 130
      coin.ground = y + (Math.random() - 0.5) * 26
      coin.node.setPosition(x, y + 24)
    }
  }

  onUpdate(dt: number): void {
    let counter: Readonly<{ x: number; y: number }> | undefined
    this.#coins.onUpdate(coin => {
      coin.time += dt
      const progress = (coin.time - coin.rest) / FLIGHT_TIME
      if (progress < 0) fall(coin, dt)
      else {
        counter ??= counterInField()
        flyTo(counter, coin, progress)
      }
      return progress >= 1
    })
  }

  clear(): void {
    this.#coins.clear()
  }
}

/** Lets a coin fall, spin and bounce. */
function fall(coin: Coin, dt: number): void {
  const { node, ground, time } = coin
  coin.speedY -= GRAVITY * dt
  let y = node.y + coin.speedY * dt
  if (y < ground) {
    y = ground
    coin.speedY = Math.abs(coin.speedY) * BOUNCE
    coin.speedX *= 0.6
  }
  node.setPosition(node.x + coin.speedX * dt, y)
  node.setScale(Math.cos(time * 15), 1)
  coin.start.set(node.x, y)
}

/** Moves a coin to the counter, slowly at first. */
function flyTo({ x, y }: Readonly<{ x: number; y: number }>, { node, start }: Coin, progress: number): void {
  node.setPosition(start.x + (x - start.x) * progress ** 3, start.y + (y - start.y) * progress ** 2)
  node.setScale(1 - progress * 0.3)
}

/** Returns the position of the gold counter in coordinates of the field. */
function counterInField(): { x: number; y: number } {
  const counter = uiMgr.allViews.get("MainView")?.node?.find("top/resRoot")?.children[0]
  const place = counter?.toWorld({ x: 0, y: 0 }) ?? { x: 0, y: 0 }
  return cameraMgr.battleCamera.toWorld(cameraMgr.uiCamera.toStage(place))
}
