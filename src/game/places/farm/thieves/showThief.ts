/*
 * Writes a crop's robber and the countdown into the nodes of a `ThiefWindow`. `showThief` is for
 * the parts that stay the same, `showThiefTime` for those that change each second.
 */
import type { FarmCrop } from "../../../../../build/generated/messages"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import type { BaseView } from "../../../../ui/view/BaseView"
import { showHead } from "../../../shared/widgets/heads"

/** Fills a `ThiefWindow`. */
export function showThief(view: BaseView, { robber }: FarmCrop): void {
  showHead(view, view.need("thief/head"), robber?.head)
  // A crop without a robber gives an empty name and "Lv.0".
  view.need("thief/txtName", Label).text = robber?.name ?? ""
  view.need("thief/head/level/txtLevel", Label).text = `Lv.${robber?.level ?? 0}`
}

/**
 * The caller chooses the direction of the bar: one view passes the share that is left, the other
 * the share that has passed. Only the text is cut off at 0.
 */
export function showThiefTime(view: BaseView, left: number, share: number): void {
  view.need("thief/time/txtTime", Label).text = TimeUtil.formatTimeForSecond(Math.max(0, left))
  view.need("thief/bar", ProgressBar).progress = share
}
