/*
 * Connects a list of the friend model with a scrolling list on screen. Opening a page requests
 * page 1 and shows the rows already known, and each FriendInfoBack draws them again. Subclasses
 * choose the list type and the row class, and extend the hooks by calling super.
 */
import type { FriendRoleInfo } from "../../../../../build/generated/messages"
import type { FriendListType } from "../../../../config/contract/friends"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { showPerson, wirePerson } from "../../../shared/widgets/showPerson"
import { FriendDefine } from "../FriendDefine"
import { FriendView } from "./FriendView"

/** Base class for pages of the friends window. Shows one of the model's lists and requests it at each opening. */
export abstract class FriendPage extends BaseSubView {
  protected abstract readonly type: FriendListType
  protected abstract readonly row: new () => FriendRow
  /** The text for an empty list, instead of the default. */
  protected readonly emptyText?: number
  protected readonly model = ISN("FriendModel")
  protected list!: UIList<FriendRow>

  override onInit(): void {
    this.list = this.addList("scroll", this.row)
  }

  override registerUpdateHandler(): void {
    this.addEvent(FriendDefine.FriendInfoBack, this.show)
  }

  override onAfterOpen(): void {
    // The model may still hold rows from earlier, so they are shown below without waiting for the
    // answer.
    ISN("FriendControl").reqFriendList(this.type, 1)
    this.show()
  }

  protected rows(): readonly FriendRoleInfo[] {
    // The model may have no list of this type yet, which is shown as an empty one.
    return this.model.GetListByType(this.type) ?? []
  }

  protected show(): void {
    const rows = this.rows()
    // A copy, so that the list on screen doesn't share the model's array.
    this.list.datas = [...rows]
    const window = this.parentView
    // The window has one message for all its pages, so a page in the background must not change
    // it.
    if (window instanceof FriendView && window.curPanel === this) window.UpdateEmpty(!rows.length, this.emptyText)
  }
}

/**
 * Shows and wires the person part that all rows share. Subclasses that override these methods call
 * super to keep it.
 */
export abstract class FriendRow<Page extends FriendPage = FriendPage> extends ListItem<FriendRoleInfo, Page> {
  override onInit(): void {
    wirePerson(this)
  }

  override onRender(_row: FriendRoleInfo, _index: number): void {
    showPerson(this)
  }
}
