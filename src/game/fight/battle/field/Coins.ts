import { V2 } from "../../../../base/V2"
import { cameraMgr } from "../../../../core/cameraMgr"
import { Sprite } from "../../../../engine/components/Sprite"
import { Node } from "../../../../engine/Node"
import { Swarm } from "./Swarm"

const SIZE = 19
const GRAVITY = 1100
/** What is left of a coin's speed when it touches the ground. */
const BOUNCE = 0.42
/** Seconds until the first of a handful sets out for the purse, between two of them, and on the way. */
const REST = 0.62
const PAUSE = 0.05
const HOMEWARD = 0.42

interface Coin {
  readonly node: Node
  /** Where it lay before it set out. */
  readonly start: V2
  time: number
  rest: number
  speedX: number
  speedY: number
  ground: number
}

/** Gold that leaps out of fallen monsters, bounces, and flies to where the player's gold is counted. */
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

  /** A handful, from a place on the ground. */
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
    let purse: Readonly<{ x: number; y: number }> | undefined
    this.#coins.onUpdate(coin => {
      coin.time += dt
      const way = (coin.time - coin.rest) / HOMEWARD
      if (way < 0) fall(coin, dt)
      else {
        purse ??= purseInField()
        flyTo(purse, coin, way)
      }
      return way >= 1
    })
  }

  clear(): void {
    this.#coins.clear()
  }
}

/** It turns as it falls. */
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

/** Hesitates, then shoots up. */
function flyTo({ x, y }: Readonly<{ x: number; y: number }>, { node, start }: Coin, way: number): void {
  node.setPosition(start.x + (x - start.x) * way ** 3, start.y + (y - start.y) * way ** 2)
  node.setScale(1 - way * 0.3)
}

/** The counter lies on the screen, the coins in the field. */
function purseInField(): { x: number; y: number } {
  const counter = uiMgr.allViews.get("MainView")?.node?.find("top/resRoot")?.children[0]
  const place = counter?.toWorld({ x: 0, y: 0 }) ?? { x: 0, y: 0 }
  return cameraMgr.battleCamera.toWorld(cameraMgr.uiCamera.toStage(place))
}
