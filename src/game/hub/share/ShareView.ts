/*
 * Lists the share milestones from the config with the player's progress. Opening only requests
 * fresh numbers; the list is filled when `ShareInfoBack` arrives, after `ShareControl` has updated
 * `ShareModel`. A claim takes the same path: the reply marks the milestone in the model, then
 * `ShareAwardBack` redraws the rows.
 */
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { ShareDefine, ShareWxUrlId } from "./ShareDefine"
import { ShareTaskItem } from "./ShareTaskItem"

/**
 * The `type` of the config rows shown here. `ShareModel.GetRed` counts rows of other types too.
 */
const LISTED = 1

/** Rewards for sharing the game. */
export class ShareView extends BaseView {
  #list!: UIList<ShareTaskItem>

  override onInit(): void {
    this.#list = this.addList("scroll", ShareTaskItem, { atOnce: true })
  }

  override registerUpdateHandler(): void {
    this.addEvent(ShareDefine.ShareInfoBack, this.#show)
    this.addEvent(ShareDefine.ShareAwardBack, this.#show)
  }

  override onAfterOpen(): void {
    ISN("ShareControl").reqOperateInfo()
  }

  #show(): void {
    const model = ISN("ShareModel")
    const shares = model.GetShareNum()
    this.#list.datas = configShare.rows
      .filter(({ type }) => type === LISTED)
      .map(({ id, num, desc, reward }) => {
        const isClaimed = model.IsGetAward(id)
        return {
          desc,
          reward,
          shares,
          goal: num,
          isClaimed,
          reachedColour: 0x00ff00,
          isClaimable: shares >= num && !isClaimed,
          claim: () => ISN("ShareControl").reqOperateAward(id),
          share: () => ISN("ShareControl").share(ShareWxUrlId),
        }
      })
  }
}
