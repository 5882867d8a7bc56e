import { format } from "../../../../base/format"
import { Gender } from "../../../../config/contract/gender"
import type { Row } from "../../../../config/Tables"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { IconAseetType } from "../../../../ui/widgets/ItemIcon"

export type Job = Row<"Jobs">

interface PictureOptions {
  /** Offsets from the position in the job's row. */
  x?: number
  y?: number
  scale?: number
}

/** The number of transfers from which jobs have a female picture. */
const FEMALE_FROM = 5

/** Shows the picture of a job at the position and scale that the table defines. */
export function showJobPicture(
  view: BaseView,
  sprite: Sprite,
  job: Job,
  female = false,
  at: PictureOptions = {},
): void {
  const { x = 0, y = 0, scale = job.scale } = at
  const [left = 0, up = 0] = female ? job.position.slice(2) : job.position
  view.loadIcon(
    sprite,
    "icon_job",
    format(female ? "job_%s_2" : "job_%s", job.id),
    undefined,
    IconAseetType.ICON_SPRITE,
  )
  sprite.node.setPosition(left + x, up + y)
  sprite.node.setScale(scale)
}

/** Returns whether the player's hero has the female picture of a job. With `exactly`, awakened jobs have none. */
export function isFemale({ change_times }: Job, exactly = false): boolean {
  const isFar = exactly ? change_times === FEMALE_FROM : change_times >= FEMALE_FROM
  return isFar && ISN("RoleDataCache").GetGender() === Gender.Female
}

/** Fills a `JobChoice`. */
export function showChoice(
  view: BaseView,
  node: Node,
  job: Job,
  isChosen: boolean,
  female = isFemale(job, true),
): void {
  need(node, "sel1").active = isChosen
  need(node, "plate/txtName", Label).text = job.name
  need(node, "plate/sel2").active = isChosen
  showJobPicture(view, need(node, "holder/imgJob", Sprite), job, female)
}
