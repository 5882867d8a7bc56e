/*
 * Tracks the state of each function preview, keeps the configured previews in display order and
 * raises a red dot while a reward waits. A full list replaces the stored states, whereas a reward
 * message merges its entries and may open a view. Both rebuild the sorted list before they emit
 * `ROLE_PREVIEW_UPDATE`, so listeners don't read the old order.
 */
import type { Messages, PreviewInfo } from "../../../../build/generated/messages"
import { RolePreviewState } from "../../../config/contract/character"
import type { Row } from "../../../config/Tables"
import { countRed } from "../../../ui/red/countRed"
import { RoleEventDefine } from "./RoleDefine"
import { RoleJob } from "./RoleJob"

/** Previews of the functions that open next, and the rewards for functions that have opened. */
export abstract class RolePreviews extends RoleJob {
  readonly rolePreviewInfo = new Map<number, RolePreviewState>()
  readonly rolePreviewRed = new Map<number, boolean>()
  rolePreviewList: readonly Row<"Pre_func">[] = []

  ModifyRolePreviewData({ preview_list }: Messages["role.role_preview_s2c"]): void {
    this.rolePreviewInfo.clear()
    this.rolePreviewRed.clear()
    for (const preview of preview_list) this.#takePreview(preview)
    this.UpdateRolePreviewSort()
    normalEvent.emit(RoleEventDefine.ROLE_PREVIEW_UPDATE)
  }

  UpdayeRolePreviewData({ preview_info }: Messages["role.role_preview_reward_s2c"]): void {
    for (const preview of preview_info) this.#takePreview(preview)
    this.UpdateRolePreviewSort()
    // If several functions open in one message, only the last one gets the view.
    const opened = preview_info.findLast(({ state }) => state === RolePreviewState.Reward)
    // Offers that pop up at the same level wait until this view closes.
    if (opened) uiMgr.openBeforePopView("PreviewNewFuncView", opened.config_id)
    normalEvent.emit(RoleEventDefine.ROLE_PREVIEW_UPDATE)
  }

  /** Sorts the previews: unclaimed rewards, closed functions, claimed rewards. */
  UpdateRolePreviewSort(): void {
    const order = [RolePreviewState.Reward, RolePreviewState.NotFinish, RolePreviewState.Finish]
    const place = ({ id }: Row<"Pre_func">) => order.indexOf(this.GetRolePreviewState(id))
    // The rows are copied because `sort` works in place and would reorder the config table. With
    // ids 2 and 4 in `Reward`, 1 in `NotFinish` and 3 in `Finish`, the order is 2, 4, 1, 3.
    this.rolePreviewList = [...configPre_func.rows].sort((a, b) => place(a) - place(b) || a.id - b.id)
  }

  GetRolePreviewState(id: number): RolePreviewState {
    return this.rolePreviewInfo.get(id) ?? RolePreviewState.NotFinish
  }

  GetRolePreviewRed(): number {
    // Gives 1 however many rewards wait, and 0 if there are none.
    return Number([...this.rolePreviewRed.values()].includes(true))
  }

  GetRolePreviewList = () => this.rolePreviewList

  #takePreview({ config_id, state }: PreviewInfo): void {
    this.rolePreviewInfo.set(config_id, state)
    // Written for every state, so that a claimed reward overwrites its earlier true.
    this.rolePreviewRed.set(config_id, state === RolePreviewState.Reward)
  }
}

countRed("preview_red", () => ISN("RoleDataCache").GetRolePreviewRed())
