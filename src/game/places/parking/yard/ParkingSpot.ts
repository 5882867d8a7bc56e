/*
 * Draws the contents of a single parking spot: mount, driver, health, owner's mark and time.
 * ParkingMainView creates the spots once and reuses them for every park, calling clear on all of
 * them and then show on the occupied ones. The stored space tells everySecond whether there is a
 * time to update.
 */
import type { ParkSpace } from "../../../../../build/generated/messages"
import { SpaceExt } from "../../../../config/contract/parking"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import type { Node } from "../../../../engine/Node"
import { need } from "../../../../ui/view/need"
import { isAboveItsRider } from "../../../shared/profile"
import { extOf } from "../ParkingDefine"
import { parkedSeconds } from "../parked"
import type { ParkingMainView } from "./ParkingMainView"

const MOUNT_SCALE = 1
/** The scale of mounts that are higher than their riders, such as balloons. */
const TALL_SCALE = 0.6
const DRIVER_SCALE = 1.2

/** A parking spot with its mount and the driver beside it. */
export class ParkingSpot {
  #space: ParkSpace | undefined
  /**
   * Handles of the drawn mount and driver, which clear needs to remove them.
   */
  #mount = 0
  #driver = 0

  constructor(
    readonly view: ParkingMainView,
    readonly node: Node,
    readonly timer: Node,
  ) {}

  clear(): void {
    this.#space = undefined
    this.view.removeUIEffect(this.#mount)
    this.view.removeUnitModel(this.#driver)
    for (const part of ["health", "own"]) need(this.node, part).active = false
    this.timer.active = false
    need(this.node, "free").active = true
  }

  show(space: ParkSpace): void {
    const { view, node } = this
    // Removes the previous mount and driver first. It also unsets #space, so it has to run before
    // the assignment below.
    this.clear()
    this.#space = space
    const path = configMount.getDataByKey(space.mount_id)?.path
    const scale = isAboveItsRider(space.mount_id) ? TALL_SCALE : MOUNT_SCALE
    if (path) this.#mount = view.addUIEffect(path, need(node, "car"), -1, { x: 0, y: 0 }, scale)
    // A copy, so the received figure stays unchanged. Its mount is set to 0 because the mount is
    // drawn separately at the car node.
    const figure = { ...space.figure, mount_figure: 0 }
    this.#driver = ISN("CommonModel").AddRoleModel(view, figure, need(node, "driver"), { x: 0, y: 0 }, DRIVER_SCALE)

    const health = need(node, "health")
    health.active = true
    // Health 50 of 200 fills a quarter; a maximum of 0 counts as 1 to avoid dividing by zero.
    need(health, "", ProgressBar).progress =
      extOf(space.ext, SpaceExt.health) / (extOf(space.ext, SpaceExt.maxHealth) || 1)
    need(node, "own").active = space.role_id === ISN("RoleDataCache").GetRoleId()
    need(node, "free").active = false
    this.timer.active = true
    this.everySecond()
  }

  /**
   * Runs for empty spots and the hidden layout too, which return at once if they hold no space.
   */
  everySecond(): void {
    if (!this.#space) return
    const seconds = parkedSeconds(this.#space.start_time)
    need(this.timer, "txtTime", Label).text = TimeUtil.formatTimeForSecond(seconds)
  }
}
