/*
 * Shows the end of a duel by switching between the won and lost nodes and filling a name and head
 * per entry of `objs`.
 */
import { DEFAULT_COSMETIC } from "../../../config/contract/character"
import { Label } from "../../../engine/components/Label"
import type { BaseView } from "../../../ui/view/BaseView"
import { ownHead, showHead } from "../widgets/heads"
import type { DuelResult } from "./FightControl"

/** Fills a `DuelOutcome`. A side without a name is the player. */
export function showOutcome(view: BaseView, { isWin, objs }: DuelResult): void {
  view.need("outcome/nodeWin").active = isWin
  view.need("outcome/nodeDefeat").active = !isWin
  const own = ISN("RoleDataCache").GetRoleName()
  for (const [i, { name, head }] of objs.entries()) {
    // Nodes count from 1, so `objs[0]` fills `outcome/head1`.
    const side = `outcome/head${i + 1}`
    view.need(`${side}/txtName`, Label).text = name || own
    // Only the first entry can get the player's own head.
    showHead(
      view,
      view.need(`${side}/head`),
      i || (name && name !== own) ? { url: head, frame_id: DEFAULT_COSMETIC } : ownHead(),
    )
  }
}
