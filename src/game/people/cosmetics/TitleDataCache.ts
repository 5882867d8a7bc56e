/*
 * Adapts `Cosmetics` to titles, where wearing none is normal: the worn id starts at 0 and returns
 * to 0 on expiry. An info message replaces the whole list.
 */
import type { CosmeticInfo, Messages } from "../../../../build/generated/messages"
import { Cosmetics } from "./Cosmetics"
import { TitleEventDefine } from "./TitleEventDefine"

declare global {
  interface Singletons {
    TitleDataCache: TitleDataCache
  }
}

/** Stores titles, the badges above the character. */
export class TitleDataCache extends Cosmetics {
  constructor() {
    const { Title_INFO_UPDATE } = TitleEventDefine
    super({ first: 0, expired: 0, event: Title_INFO_UPDATE, rowOf: id => configTitle.getDataByKey(id) })
  }

  get curTitleId(): number {
    return this.worn
  }

  get hasTitleList(): ReadonlyMap<number, CosmeticInfo> {
    return this.owned
  }

  setTitleInfo({ title_list, current_title }: Messages["title.title_info_s2c"]): void {
    // Must precede the worn id, whose setter emits the only event of this method.
    this.take(title_list, true)
    this.worn = current_title
  }

  setCurTitleId(id: number): void {
    this.worn = id
  }

  /**
   * Returns the stored entry, not a boolean; undefined if the title isn't owned.
   */
  checkHasTitle = (id: number) => this.owned.get(id)
  getTitleTime = (id: number) => this.timeOf(id)
  checkTitleCanShow = (id: number) => this.canShow(id)
  /** Returns the number of new titles. */
  CanUnLockTitle = () => this.countNew()
}
