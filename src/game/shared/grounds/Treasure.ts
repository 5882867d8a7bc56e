import type { GuildTreasureBox } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import type { Point } from "../../../base/V2"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { Node } from "../../../engine/Node"
import { tip } from "../../../ui/text/tip"
import type { GroundsScene } from "./GroundsScene"
import { SceneBox } from "./SceneBox"

type Box = GuildTreasureBox & { round: number }

/** The received treasure boxes. Round 0: there are none now. */
interface Hunt {
  readonly boxMap: ReadonlyMap<number, Box>
  readonly boxInfo: { readonly round: number } | undefined
}

const TICK = 0.16

/** The treasure boxes on a map. A hero who stays at a box for some seconds opens it. */
export class Treasure {
  #timer = 0
  #untilLook = 1
  #seconds = 0

  constructor(
    private readonly scene: GroundsScene,
    private readonly hunt: Hunt,
    private readonly open: (box: Box) => void,
    /** The middle of the map in the server's coordinates. */
    private readonly middle: Readonly<Point> = { x: 0, y: 0 },
  ) {}

  /** Shows the current boxes. */
  show(parent: Node): void {
    const { scene, hunt, middle } = this
    scene.removeAll("box")
    scene.rolesCatchTaps = !hunt.boxInfo?.round || !hunt.boxMap.size
    if (!hunt.boxInfo?.round) return
    for (const box of hunt.boxMap.values()) {
      const place = { x: box.pos.x - middle.x, y: box.pos.y - middle.y }
      scene.add(new SceneBox(scene.view, box, place, parent, unit => this.#onClick(unit)))
    }
  }

  /** Checks once a second whether the hero stands at a box. */
  onUpdate(dt: number): void {
    if (!this.scene.owner || !this.hunt.boxInfo?.round || this.#timer) return
    if (this.#untilLook > 0) {
      this.#untilLook -= dt
      return
    }
    this.#untilLook = 1
    if (this.#here) this.#timer = this.scene.view.every(TICK, () => this.#pick())
  }

  stop(): void {
    if (this.#timer) this.scene.view.removeTimer(this.#timer)
    this.#timer = 0
    this.#seconds = 0
    this.#untilLook = 1
    this.scene.owner?.refreshPickingState(0)
  }

  /** The box at which the hero stands. If there are several, the topmost. */
  get #here(): SceneBox | undefined {
    const { owner, units } = this.scene
    const isHere = (unit: SceneBox) => !unit.del && unit.overlaps(owner!)
    return owner ? units.filter(unit => unit instanceof SceneBox).findLast(isHere) : undefined
  }

  #onClick(unit: SceneBox): void {
    const { owner } = this.scene
    if (!owner) return
    if (!unit.overlaps(owner)) this.scene.moveToTarget(unit.position)
    else if (isOpened(this.hunt.boxMap.get(unit.uid))) tip(Texts.ChestAlreadyOpened)
    else this.onUpdate(0)
  }

  #pick(): void {
    const isRunning = !!this.hunt.boxInfo?.round
    const here = this.#here
    const box = here && this.hunt.boxMap.get(here.uid)
    if (!isRunning || !box || isOpened(box)) {
      this.stop()
      if (isRunning) tip(box ? Texts.ChestAlreadyOpened : Texts.NothingWithinReach)
      return
    }
    this.#seconds += TICK
    const part = this.#seconds / ConfigGlobal.treasure_hunt_pick_time
    if (part >= 1) {
      this.stop()
      this.open(box)
    } else this.scene.owner?.refreshPickingState(part)
  }
}

function isOpened(box: Box | undefined): boolean {
  return !!box?.role_list.includes(ISN("RoleDataCache").GetRoleId())
}
