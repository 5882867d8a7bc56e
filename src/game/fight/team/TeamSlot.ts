import type { TeamMember } from "../../../../build/generated/messages"
import { PlayerAttr } from "../../../config/contract/character"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { modelSize } from "../../../ui/model/modelSize"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { petOf } from "./TeamDefine"

/** Scale of the hero's model. */
const HERO = 2.4
/** Scale of the pet's model. */
const PET = 1.5
/** Players with fewer pieces of equipment are shown without wings. */
const MIN_EQUIPMENT = 3

interface Options {
  /** Shows the heroes' wings. */
  wings?: boolean
  /** Handles a tap on the player's own pet. */
  onOwnPet?: () => void
  /** Closes the view when a member's card is requested, because the card would open behind it. */
  closesForCard?: boolean
}

/** Fills a `TeamPlace` with a team member and the member's pet. */
export class TeamSlot {
  member: TeamMember | undefined
  #model = 0

  constructor(
    private readonly view: BaseView,
    readonly node: Node,
    private readonly options: Options = {},
  ) {
    view.onClick(node, () => this.#showCard())
    view.onClick(need(node, "pet"), () => {
      if (this.isOwn && options.onOwnPet) options.onOwnPet()
      else this.#showCard()
    })
  }

  get isOwn(): boolean {
    return this.member?.role_id === ISN("RoleDataCache").GetRoleId()
  }

  /** Height of the hero's model. 0: no member. */
  get height(): number {
    return this.view.getUnitModel(this.#model)?.modelHeight ?? 0
  }

  show(member: TeamMember | undefined): void {
    this.member = member
    this.view.removeUnitModel(this.#model)
    this.#model = 0
    const pet = configPet.getDataByKey(member ? petOf(member) : 0)
    need(this.node, "pet/imgNoPet").active = !pet
    const size = modelSize(configUnitModel.getDataByKey(pet?.unitId ?? 0))
    this.view.showMonster(pet?.unitId ?? 0, need(this.node, "pet/model"), PET * size)
    if (!member) return
    const { kv, ks } = member.info_list
    const name = ks.find(({ k }) => k === PlayerAttr.ROLE_ATTR_NAME)?.s ?? ""
    this.write(name, `Lv.${kv.find(({ k }) => k === PlayerAttr.ROLE_ATTR_LVL)?.v ?? 1}`)
    const look = ISN("CommonModel").lookOf(member.figure)
    const wing = this.options.wings && member.figure.equip_list.length >= MIN_EQUIPMENT ? look.wing : 0
    const parent = need(this.node, "role")
    this.#model = this.view.addUnitModel({ ...look, wing, mount: 0, shenqi: 0, parent }, undefined, HERO)
  }

  write(name: string, level: string): void {
    need(this.node, "bgID/txtID", Label).text = name
    need(this.node, "bgLevel/txtLevel", Label).text = level
  }

  #showCard(): void {
    ISN("FriendControl").reqOtherRoleNotice(this.member?.role_id)
    if (this.options.closesForCard) this.view.close()
  }
}
