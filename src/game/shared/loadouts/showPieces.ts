import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import type { BaseView } from "../../../ui/view/BaseView"
import { owned } from "../prices"

/**
 * Shows how many pieces of a skill or pet the player has, and how many its next level needs. At the top level, pieces
 * can be composed into a better one if the player knows any of that quality.
 */
export function showPieces(
  view: BaseView,
  [piece, price]: readonly [number, number],
  isTop: boolean,
  knowsAny: (quality: number) => boolean,
): void {
  const mix = configMix.getDataByKey(piece)
  const needed = isTop ? (mix?.cost ?? 0) : price
  const count = owned(piece)
  view.need("pieces/bar", ProgressBar).progress = needed ? count / needed : 1
  view.need("pieces/bar/txtNum", Label).text = `${count}/${needed}`
  const canCompose = !!mix?.cost && count >= mix.cost && knowsAny(mix.quality + 1)
  view.need("buttons/btnUpgrade", Button).grey = count < needed
  view.need("buttons/btnCompose", Button).grey = !canCompose
}
