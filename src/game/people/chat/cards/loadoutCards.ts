import { Sprite } from "../../../../engine/components/Sprite"
import type { ViewName } from "../../../../ui/view/enterViews"
import type { ChatMessage } from "../ChatDefine"
import { readJson } from "../readJson"
import { ChatShareMessageView } from "./ChatShareMessageView"

/** What stands in one place of a set. */
interface Place {
  id: number
  level: number
}

const LOCKED = -1

/** A set of skills or pets that a player is proud of. A tap shows it closely. */
abstract class LoadoutCard extends ChatShareMessageView {
  protected abstract readonly places: readonly number[]
  protected abstract readonly atlas: string
  protected abstract readonly emptyFrame: string
  protected abstract readonly detail: ViewName
  protected abstract placeOf(entry: Readonly<Record<string, number>>): Place
  protected abstract lookOf(id: number): { frame: string; icon: string } | undefined

  protected override onInit(): void {
    this.onClick("", () => uiMgr.openNamed(this.detail, this.poolInfo.name, this.link?.string_list ?? []))
  }

  protected override fill({ string_list: [name, list] }: ChatMessage["links"][number]): void {
    const entries = Object.values(readJson<Record<string, number>[]>(list) ?? {}) as Record<string, number>[]
    this.write("txtName", name ?? "")
    for (const pos of this.places) {
      const entry = entries.find(entry => entry?.pos === pos)
      this.#showPlace(`wearParent/item${pos}`, entry ? this.placeOf(entry) : { id: 0, level: 0 })
    }
  }

  #showPlace(path: string, { id, level }: Place): void {
    const look = id > 0 ? this.lookOf(id) : undefined
    const frame = this.need(path, Sprite)
    this.need(`${path}/imgLock`).active = id === LOCKED
    this.need(`${path}/btnWear`).active = id !== LOCKED && !look
    this.need(`${path}/nodeWear`).active = !!look
    this.view.loadIcon(frame, "common", look?.frame ?? this.emptyFrame)
    frame.grey = id === LOCKED
    if (!look) return
    this.view.loadIcon(this.need(`${path}/nodeWear/imgIcon`, Sprite), this.atlas, look.icon)
    this.write(`${path}/nodeWear/txtLevel`, `Lv.${level}`)
  }
}

export class SkillTabShare extends LoadoutCard {
  protected override readonly places = [2, 3, 4, 5, 6]
  protected override readonly atlas = "icon_skill"
  protected override readonly emptyFrame = "common_ICON_jinengkuang01"
  protected override readonly detail = "SkillTabShareDetailView"

  protected override placeOf({ skill_id: id = 0, skill_lv: level = 0 }: Readonly<Record<string, number>>): Place {
    return { id, level }
  }

  protected override lookOf(id: number) {
    const skill = configSkill.getDataByKey(id)
    return skill && { frame: `common_ICON_jinengkuang0${skill.quality}`, icon: skill.icon }
  }
}

export class PetTabShare extends LoadoutCard {
  protected override readonly places = [1, 2, 3, 4, 5]
  protected override readonly atlas = "icon_pet"
  protected override readonly emptyFrame = "zjm_ui_pinzhikuangbai"
  protected override readonly detail = "PetTabShareDetailView"

  protected override placeOf({ pet_id: id = 0, level = 0 }: Readonly<Record<string, number>>): Place {
    return { id, level }
  }

  protected override lookOf(id: number) {
    const pet = configPet.getDataByKey(id)
    return pet && { frame: configColor.getDataByKey(pet.quality)?.path ?? "", icon: pet.icon }
  }
}
