/*
 * Fills the profile page with the player's name, head picture, figure, facts and account buttons,
 * and opens the views that change them. The constructor ties presses and red dots to nodes once,
 * while show reads the caches anew on each call. The figure is a model that show replaces and hide
 * removes, tracked by its id. Loading the module also registers the counts behind two red dots.
 */
import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import { PlayerAttr } from "../../../../config/contract/character"
import { Gender } from "../../../../config/contract/gender"
import { Label } from "../../../../engine/components/Label"
import { platform } from "../../../../engine/platform"
import { shell } from "../../../../engine/shell"
import { LoginDataCache } from "../../../../net/login/LoginDataCache"
import { countRed } from "../../../../ui/red/countRed"
import { tip } from "../../../../ui/text/tip"
import { FlagItem } from "../../../../ui/widgets/FlagItem"
import { RankTitle } from "../../../../ui/widgets/RankTitle"
import { Entries, type Entry } from "../../../shared/widgets/Entries"
import { ownHead, showHead } from "../../../shared/widgets/heads"
import { FlagOwner } from "../edits/FlagSelectView"
import type { InfoPage, PlayerInfoView } from "./PlayerInfoView"

const MODEL_SCALE = 3.2
/** How far the tallest hat reaches above the head of the model. */
const HAT_HEIGHT = 80
/** The number of account buttons side by side, and the distance between them. */
const COLUMNS = 3
/**
 * Also the distance between the lines of buttons.
 */
const GAP = 16

/**
 * On a preview server this hides the entries that use it and the realm, and keeps the head picture
 * from opening its view.
 */
const isPublic = () => !NativeToJs.IsPreviewServer()

/** Buttons that concern the account. */
const accountEntries: readonly Entry[] = [
  { node: "btnNotice", view: "NoticeView", shown: isPublic },
  { node: "btnCode", view: "RedeemCodeView", shown: isPublic },
  { node: "btnService", view: "KeFuNoticeView", shown: isPublic },
  { node: "btnBind", open: bindAccount, shown: isPublic },
  {
    node: "btnSwitch",
    open() {
      // The entries are shared by the module and hold no view, so the open window is looked up.
      // Saving comes first, as the app may restart next.
      uiMgr.getOpenView("PlayerInfoView")?.saveSettings()
      if (GlobalDefine.ENABLE_SDK) sdkControl.SwitchUser()
      else mainGame.resetApp()
    },
  },
  { node: "btnDelete", open: () => NativeToJs.deleteAccount(), shown: canDeleteAccount },
]

/** The profile page. Each entry opens a view that changes it. */
export class PlayerPanel implements InfoPage {
  readonly name = "player"
  readonly #flag: FlagItem
  readonly #title: RankTitle
  readonly #entries: Entries
  /**
   * Id of the model on the stage; 0 before the first one.
   */
  #model = 0

  constructor(private readonly view: PlayerInfoView) {
    const at = (path: string) => view.need(`pages/player/${path}`)
    this.#flag = new FlagItem(view, at("facts/btnFlag/flag"))
    this.#title = new RankTitle(view, at("stage/figure/imgTitle"))
    this.#entries = new Entries(view, at("account"), accountEntries)
    const role = ISN("RoleDataCache")
    view.onClick(at("who/btnName"), () => uiMgr.openView("PlayerRenameView"))
    view.onClick(at("facts/btnGender"), () => uiMgr.openView("PlayerGenderView"))
    view.onClick(at("facts/btnFlag"), () => uiMgr.openView("FlagSelectView", FlagOwner.Player))
    // The type is read when pressed, so the view starts with the current one. A missing attribute
    // becomes 0, for none.
    view.onClick(at("facts/btnMbti"), () =>
      uiMgr.openView("PlayerMbtiView", role.GetRoleAttr(PlayerAttr.ROLE_ATTR_MBTI) ?? 0),
    )
    view.onClick(at("who/head"), () => {
      if (isPublic()) uiMgr.openView("PlayerCustomeHeadView")
    })
    view.onClick(at("stage/btnCloset"), () => uiMgr.openView("PlayerClosetView"))
    view.onClick(at("facts/btnServer"), () => {
      // Saved now, since a change of realm may restart the game.
      view.saveSettings()
      uiMgr.openView("PlayerServerView")
    })
    view.addRedPoint("style_red", at("stage/btnCloset"), { x: 30, y: 30 })
    view.addRedPoint("customeHead_red", at("who/head"), { x: 40, y: 40 })
  }

  show(): void {
    const role = ISN("RoleDataCache")
    const at = (path: string) => this.view.need(`pages/player/${path}`, Label)
    const gender = role.GetGender()
    const flag = role.GetRoleAttr(PlayerAttr.ROLE_ATTR_FLAG) ?? 0
    // Without a type the lookup uses key 0; if there is no such row, the page says "Unknown".
    const mbti = configMbti.getDataByKey(role.GetRoleAttr(PlayerAttr.ROLE_ATTR_MBTI) ?? 0)?.type
    const unknown = GetLanguage(Texts.Unknown)
    at("who/txtName").text = role.GetRoleName()
    at("who/txtId").text = format("UID:%s", role.GetShowId())
    at("facts/btnServer/txtTitle").text = GetLanguage(Texts.Server)
    at("facts/btnServer/txtValue").text = IS(LoginDataCache).loginServer?.name ?? ""
    at("facts/btnMbti/txtValue").text = mbti ?? unknown
    // The icon or the flag replaces the text, so the label is emptied when a value is set.
    at("facts/btnGender/txtValue").text = gender ? "" : unknown
    at("facts/btnFlag/txtValue").text = flag ? "" : unknown
    this.view.need("pages/player/facts/btnGender/male").active = gender === Gender.Male
    this.view.need("pages/player/facts/btnGender/female").active = gender === Gender.Female
    this.view.need("pages/player/facts/btnServer").active = isPublic()
    this.#flag.SetFlag(flag)
    showHead(this.view, this.view.need("pages/player/who/head"), ownHead())
    this.#showFigure()
    this.#entries.update()
    // Must follow the update of the entries, because it arranges just the buttons that are active.
    this.#placeButtons()
    at("account/btnDelete/Label").text = GetLanguage(Texts.DeleteAccount)
  }

  hide(): void {
    this.view.removeUnitModel(this.#model)
  }

  /** Arranges the visible account buttons. Those in the last line share its width. */
  #placeButtons(): void {
    const account = this.view.need("pages/player/account")
    const buttons = account.children.filter(button => button.active)
    for (const [i, button] of buttons.entries()) {
      const column = i % COLUMNS
      // Gives the number of buttons in this line. With five visible, the button at index 3 is in
      // column 0 and gets min(3, 5 - 3 + 0) = 2; the one at index 4 gets min(3, 5 - 4 + 1) = 2 as
      // well.
      const count = Math.min(COLUMNS, buttons.length - i + column)
      const line = (i - column) / COLUMNS
      // In an area 652 wide, a line of two gives (652 - 16) / 2 = 318 for each button. This must
      // be set before x, which builds on the new width.
      button.width = (account.width - GAP * (count - 1)) / count
      // Centres the line on 0: two buttons of 318 stand at -167 and 167.
      const x = (column - (count - 1) / 2) * (button.width + GAP)
      // The first line touches the upper edge, and later lines go down by a button's height and
      // the gap.
      button.setPosition(x, (account.height - button.height) / 2 - line * (button.height + GAP))
    }
  }

  #showFigure(): void {
    const { view } = this
    // Removes the earlier model first, or repeated calls would pile up figures. The id may be 0 or
    // that of a model hide has removed.
    view.removeUnitModel(this.#model)
    // The figure stands on its own: the mount and shenqi parts of the look are set to 0.
    const look = { ...ISN("CommonModel").ownLook(), mount: 0, shenqi: 0 }
    const parent = view.need("pages/player/stage/figure/nodeModel")
    this.#model = view.addUnitModel({ ...look, parent }, undefined, MODEL_SCALE)
    const title = ISN("TitleDataCache").curTitleId
    const badge = view.need("pages/player/stage/figure/imgTitle")
    badge.active = title > 0
    if (title <= 0) return
    this.#title.SetRankTitle(title)
    // Puts the badge's lower edge above the hat, taking its y as its centre. A model 300 high and
    // a badge 60 high give 300 + 80 + 30 = 410. While the model's height is unknown, 0 is used.
    badge.y = (view.getUnitModel(this.#model)?.modelHeight ?? 0) + HAT_HEIGHT + badge.height / 2
  }
}

function bindAccount(): void {
  if (ISN("WelfareDataCache").bindState) tip(Texts.YourAccountIsLinkedAlready)
  else NativeToJs.bindTempAccount()
}

/** Only in apps from stores that require it. */
function canDeleteAccount(): boolean {
  // In a browser there is no native shell, so the button stays hidden. On iOS it shows in the
  // native app; on Android the bag tag must be 1 too.
  return !!shell.native && (platform.os === "ios" || (platform.os === "android" && NativeToJs.GetBagTag() === 1))
}

// The red dot of the closet counts new titles, frames and bubbles.
countRed(
  "style_red",
  () =>
    ISN("TitleDataCache").CanUnLockTitle() +
    ISN("FrameDataCache").CanUnLockFrame() +
    ISN("BubbleDataCache").CanUnLockBubble(),
)
countRed("customeHead_red", () => ISN("CustomeHeadDataCache").GetIsRed())
