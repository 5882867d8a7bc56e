/*
 * Shows another player's card and carries out the actions on it. Each opening turns the open
 * arguments into one profile, from which the header, equipment, figure and buttons are drawn,
 * while the attribute section is a sub view that gets the same arguments. Events about relations
 * change the profile's relation in place and redraw only the buttons. Reporting and visiting a
 * farm take two steps: a tap sends a request, and the matching reply opens the next view.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ActivityType } from "../../../../config/contract/activities"
import { FIRST_PLAYER, PlayerAttr } from "../../../../config/contract/character"
import { LOCATIONS } from "../../../../config/contract/equipment"
import { FriendDealType, Relation } from "../../../../config/contract/friends"
import { OpenFunction } from "../../../../config/contract/functions"
import { Gender } from "../../../../config/contract/gender"
import { Label } from "../../../../engine/components/Label"
import { Mask } from "../../../../engine/components/Mask"
import { Sprite } from "../../../../engine/components/Sprite"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { FlagItem } from "../../../../ui/widgets/FlagItem"
import { RankTitle } from "../../../../ui/widgets/RankTitle"
import { isOpen } from "../../../activity/common/gate"
import { emptyPictures } from "../../../hero/equip/EquipDefine"
import { PlantEventDefine } from "../../../places/farm/PlantDefine"
import { CommonEventDefine } from "../../../shared/CommonDefine"
import { QualityLights } from "../../../shared/loadouts/QualityLights"
import { showPiece } from "../../../shared/loadouts/showPiece"
import { confirm } from "../../../shared/message/confirm"
import { isAboveItsRider, lookOf, type PlayerCardArgs, type Profile, profileOf } from "../../../shared/profile"
import { frameOf } from "../../../shared/widgets/frameOf"
import { showHead } from "../../../shared/widgets/heads"
import { ViewType } from "../../chat/ChatDefine"
import { FriendDefine } from "../FriendDefine"
import type { RoleOtherAttrView } from "./RoleOtherAttrView"

/**
 * The scale for all other figures. It applies inside the figure node, which the prefab already
 * enlarges.
 */
const MODEL_SCALE = 0.75
/** The scale for mounts that are higher than their riders, such as balloons. */
const TALL_SCALE = 0.5
/** The position of the title relative to the model's height. */
const TITLE_OFFSET = -22
/** The highest position of the title, so that it isn't cut off above a rider. */
const MAX_TITLE_Y = 45

/**
 * Deals that need a confirmation, with the question to ask. A type without an entry here is
 * carried out at once by #deal.
 */
const questions: Partial<Record<FriendDealType, number>> = {
  [FriendDealType.DelFriend]: Texts.EndFriendship,
  [FriendDealType.AddBlack]: Texts.BlockFriend,
}

/** Another player's card, with profile, equipment, attributes and actions. */
export class RoleNoticeView extends BaseView {
  declare openArgs: PlayerCardArgs
  /**
   * Set at each successful opening and read by the click and event handlers. Its relation is
   * updated while the card is open.
   */
  #profile!: Profile
  /** The role id of the farm that was requested; 0 for none. */
  #visited = 0
  #attributes!: RoleOtherAttrView
  readonly #lights = new QualityLights(this)
  #flag!: FlagItem
  #title!: RankTitle
  /**
   * The handle of the model on the stage, kept so that #showFigure can remove it before adding the
   * next one.
   */
  #model = 0

  override onInit(): void {
    // Cuts off the upper part of high mounts.
    this.need("stage").add(Mask)
    this.#flag = new FlagItem(this, this.need("who/flag"))
    this.#title = new RankTitle(this, this.need("stage/figure/title/imgTitle"))
    this.#attributes = this.addSubView<RoleOtherAttrView>("RoleOtherAttrView", this.need("attrRoot"))!
    // The handlers are attached once, so they look up the piece at the time of the tap instead of
    // keeping one from an earlier player.
    for (const location of LOCATIONS)
      this.onClick(`stage/slot${location}`, () => {
        const piece = this.#pieceAt(location)
        // An empty slot ignores the tap.
        if (piece) uiMgr.openView("EquipDetailView", piece.equip_id, false, piece)
      })
    // One button serves both directions. #showActions sets its label by the same test of the
    // relation, so the two must stay in step.
    this.onClick("btnBlack", () =>
      this.#deal(this.#profile.relation === Relation.Blocked ? FriendDealType.DelBlack : FriendDealType.AddBlack),
    )
    // Asks for a check first. The report window opens when COMPLAINT_CHECK comes back for this
    // player.
    this.onClick("btnReport", () => this.#withPlayer(id => roleControl.send_role_complaint_check_c2s(id)))
    this.onClick("actions/btnDelete", () => this.#withPlayer(() => this.#deal(FriendDealType.DelFriend)))
    this.onClick("actions/btnFriend", () => this.#withPlayer(() => this.#deal(FriendDealType.AddFriend)))
    this.onClick("actions/btnChat", () =>
      this.#withPlayer(id => {
        uiMgr.openView("ChatView", ViewType.Private, id)
        this.close()
      }),
    )
    this.onClick("actions/btnFarm", () => this.#visitFarm())
    this.onClick("actions/btnCircle", () => uiMgr.openView("CircleOfFriendsView", this.#profile.id))
    this.onClick("actions/btnDuel", () => this.#duel())
    this.onClick("actions/btnFlower", () => {
      // The activity may have ended since #showActions made the button visible, so it is checked
      // again at the tap.
      if (isOpen(ActivityType.Qixi)) uiMgr.openView("ActivityValentineSendTipsView", this.#profile.id)
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(CommonEventDefine.COMPLAINT_CHECK, roleId => {
      const { id, texts } = this.#profile
      // A reply for a player whose card is no longer shown is ignored.
      if (roleId === id) uiMgr.openView("InformView", { id, name: texts.get(PlayerAttr.ROLE_ATTR_NAME) ?? "" })
    })
    this.addEvent(FriendDefine.RelationChange, ({ role_id, type }) => {
      // The event can be about any player, but the buttons depend on the relation to this one.
      if (role_id !== this.#profile.id) return
      this.#profile.relation = type
      this.#showActions()
    })
    this.addEvent(FriendDefine.FriendInfoBack, this.#followFriends)
    this.addEvent(PlantEventDefine.ROLE_HOME_FARM_INFO_BACK, farm => {
      // Farm replies also answer requests from other views, such as the friend list. Only the farm
      // asked for here is opened.
      if (farm.role_id !== this.#visited) return
      // Cleared before opening, so that a second reply for the same farm doesn't open it again.
      this.#visited = 0
      uiMgr.openView("PlantMainView", farm)
    })
  }

  override onAfterOpen(): void {
    const profile = profileOf(this.openArgs)
    // Without a profile there is nothing to draw, and the methods below rely on #profile being
    // set.
    if (!profile) {
      this.close()
      return
    }
    this.#profile = profile
    this.#showWho()
    this.#showGear()
    this.#showFigure()
    this.#showActions()
    // The page may still show another player.
    this.#attributes.setActive(false)
    this.#attributes.setActive(true, this.openArgs)
  }

  override onBeforeClose(): void {
    this.#attributes.setActive(false)
  }

  #showWho(): void {
    const { id, numbers, texts, head } = this.#profile
    // A missing attribute counts as 0, so a player without a level is shown as "Lv.0".
    const number = (attr: PlayerAttr) => numbers.get(attr) ?? 0
    const gender = number(PlayerAttr.ROLE_ATTR_GENDER)
    const mbti = configMbti.getDataByKey(number(PlayerAttr.ROLE_ATTR_MBTI))?.type
    this.need("who/txtName", Label).text = texts.get(PlayerAttr.ROLE_ATTR_NAME) ?? ""
    this.need("who/txtLevel", Label).text = `Lv.${number(PlayerAttr.ROLE_ATTR_LVL)}`
    this.need("who/txtId", Label).text = `UID: ${ISN("RoleDataCache").GetShowId(id)}`
    // An empty guild name also means no guild, hence || instead of ??.
    this.need("who/guild/txtGuild", Label).text =
      texts.get(PlayerAttr.ROLE_ATTR_GUILD_NAME) || GetLanguage(Texts.NoGuildYet)
    this.need("who/mbti/txtMbti", Label).text = mbti ?? GetLanguage(Texts.Unknown)
    // The text stands in for the icons when the gender is 0. Otherwise it is emptied, because an
    // icon takes its place.
    this.need("who/gender/txtGender", Label).text = gender ? "" : GetLanguage(Texts.Unknown)
    this.need("who/gender/male").active = gender === Gender.Male
    this.need("who/gender/female").active = gender === Gender.Female
    this.#flag.SetFlag(number(PlayerAttr.ROLE_ATTR_FLAG))
    showHead(this, this.need("who/head"), head)
  }

  #pieceAt(location: number) {
    return this.#profile.pieces.find(piece => piece.location === location)
  }

  #showGear(): void {
    // Goes through the locations and not the pieces, so that slots without a piece are redrawn too
    // and don't keep the equipment of the previous player.
    for (const location of LOCATIONS) {
      const [slot, piece] = [this.need(`stage/slot${location}`), this.#pieceAt(location)]
      showPiece(this, slot, piece, emptyPictures[location])
      // Without a piece the quality is undefined, and the call is still made so that the slot's
      // light is updated.
      this.#lights.show(need(slot, "imgIcon"), piece && configEquipment.getDataByKey(piece.config_id)?.quality)
    }
    // A player without a figure is looked up with mount 0. If no mount is configured for the id,
    // the whole mount node is hidden and no pictures are loaded.
    const mount = configMount.getDataByKey(this.#profile.figure?.mount_figure ?? 0)
    const slot = this.need("stage/mount")
    slot.active = !!mount
    if (!mount) return
    this.loadIcon(this.need("stage/mount/imgFrame", Sprite), ...frameOf(mount.quality, "big_path"))
    this.loadIcon(this.need("stage/mount/imgIcon", Sprite), "icon_mount", mount.icon)
  }

  #showFigure(): void {
    const { figure } = this.#profile
    // Comes before the check for a figure, so that the previous player's model goes away even if
    // this player has none.
    this.removeUnitModel(this.#model)
    const badge = this.need("stage/figure/title")
    badge.active = !!figure?.current_title
    if (!figure) return
    const parent = this.need("stage/figure/nodeModel")
    const scale = isAboveItsRider(figure.mount_figure) ? TALL_SCALE : MODEL_SCALE
    // The parent comes after the spread, so it wins over a parent that the look might contain.
    this.#model = this.addUnitModel({ ...lookOf(figure), parent }, undefined, scale)
    if (!figure.current_title) return
    this.#title.SetRankTitle(figure.current_title)
    const height = this.getUnitModel(this.#model)?.modelHeight ?? 0
    // A model height of 60 gives 60 - 22 = 38. A height of 80 would give 58 and is limited to 45.
    // Without a known height the result is -22.
    badge.y = Math.min(height + TITLE_OFFSET, MAX_TITLE_Y)
  }

  /** Shows the actions that are possible with this player. */
  #showActions(): void {
    const { id, relation, server, functions } = this.#profile
    const role = ISN("RoleDataCache")
    // Ids below FIRST_PLAYER don't belong to players. They get no report, friend, chat, farm or
    // duel button.
    const isPlayer = id >= FIRST_PLAYER
    const isBlocked = relation === Relation.Blocked
    const isFriend = relation === Relation.Friend
    const isOwn = id === role.GetRoleId()
    // A profile without a server counts as being on the player's own server. Players of other
    // servers can be reported but not befriended, blocked or visited.
    const isReachable = !isOwn && isPlayer && (!server || server === role.GetServerId())
    // The keys are node paths below this view. Befriend and Unfriend exclude each other, and a
    // blocked player gets neither.
    const shown = {
      btnBlack: isReachable,
      btnReport: isPlayer && !isOwn,
      "actions/btnFriend": isReachable && !isFriend && !isBlocked,
      "actions/btnDelete": isReachable && isFriend,
      "actions/btnChat": isReachable,
      "actions/btnFarm": isReachable,
      "actions/btnDuel": isReachable,
      "actions/btnCircle": isPlayer && role.CheckFuncOpen(OpenFunction.FUNC_CIRCLE) && !NativeToJs.IsPreviewServer(),
      "actions/btnFlower": (isReachable || isOwn) && isOpen(ActivityType.Qixi),
    }
    for (const [path, isShown] of Object.entries(shown)) this.need(path).active = isShown
    this.need("btnBlack/Label", Label).text = GetLanguage(isBlocked ? Texts.Unblock : Texts.Block)
    this.need("actions/btnFriend/Label", Label).text = GetLanguage(Texts.BefriendPlayer)
    // Both sides need the function: the player to visit, and the other one to own a farm.
    // #visitFarm tests the same two conditions at the tap.
    const canVisitFarm = role.CheckFuncOpen(OpenFunction.FUNC_FARM) && functions.includes(OpenFunction.FUNC_FARM)
    this.need("actions/btnFarm", Sprite).grey = !canVisitFarm
  }

  /** Shows whether a friendship has begun or ended while the connection was lost. */
  #followFriends(): void {
    const friends = ISN("FriendModel")
    const isFriend = friends.IsFriend(this.#profile.id)
    // Nothing changes if both sources agree, or as long as the friends aren't all known, since a
    // missing id proves nothing then. A blocked player who isn't a friend also counts as agreement
    // and stays blocked.
    if (isFriend === (this.#profile.relation === Relation.Friend) || !friends.knowsAllFriends) return
    // For example, a profile that says Friend while the full list lacks the id becomes None, and
    // Befriend replaces Unfriend.
    this.#profile.relation = isFriend ? Relation.Friend : Relation.None
    this.#showActions()
  }

  /**
   * Runs the action with the player's id, or does nothing for ids below FIRST_PLAYER.
   */
  #withPlayer(act: (id: number) => void): void {
    if (this.#profile.id >= FIRST_PLAYER) act(this.#profile.id)
  }

  /** Changes the relation to the player. Ending a friendship and blocking need a confirmation. */
  #deal(type: FriendDealType): void {
    // The id is taken now, so the confirmed deal still concerns this player if the card shows
    // another one by then.
    const { id } = this.#profile
    const go = () => {
      ISN("FriendControl").reqDealFriend(type, id)
      // The card closes once the request is sent, without waiting for the answer. A question that
      // isn't confirmed leaves the card open.
      this.close()
    }
    const question = questions[type]
    if (!question) go()
    else confirm(GetLanguage(question), go)
  }

  #visitFarm(): void {
    const { id, functions } = this.#profile
    if (!ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_FARM, true)) return
    // The missing farm is explained here, without a request. Otherwise the id is remembered only
    // if reqFarmInfo reports success, and the reply is then matched against it.
    if (!functions.includes(OpenFunction.FUNC_FARM)) tip(Texts.NoFarmYet)
    else if (ISN("PlantControl").reqFarmInfo(id)) this.#visited = id
  }

  #duel(): void {
    // Hands over this view's name and open arguments, which describe how to open the same card
    // again.
    ISN("PvpControl").reqSoloStart(this.#profile.id, [["RoleNoticeView", ...this.openArgs]])
    this.close()
  }
}
