/*
 * Adapts the name dialog to several features, with systemName choosing the length limit and the
 * request. Opening sets the limit and texts; NameDialog then checks the input and calls the
 * function from senderNow with the accepted name. Sending doesn't close the view: for loadouts,
 * LoadoutTabs.renameTab does that.
 */
import { Texts } from "../../../../build/generated/texts"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { NameDialog } from "./NameDialog"

/** The maximum length of the name, and the function that sends it, by `systemName`. */
const owners = {
  skill: { limit: 8, send: (tab, name) => ISN("SkillControl").reqSkillChangeTabName(tab, name) },
  pet: { limit: 8, send: (tab, name) => ISN("PetControl").reqPetChangeTabName(tab, name) },
  equip: { limit: 4, send: (tab, name) => ISN("EquipControl").reqEquipChangeTabName(tab, name) },
  plan: { limit: 4, send: (plan, name) => ISN("RoleControl").send_role_change_plan_name_c2s(plan, name) },
  relic: { limit: 4, send: (tab, name) => ISN("RelicControl").reqRelicChangeTabName(tab, name) },
  slave: { limit: 8, send: (role, name) => ISN("SlaveControl").reqCaptureSlaveRename(role, name) },
} satisfies Record<string, { limit: number; send(id: number, name: string): void }>

/** Renames a set of skills, pets, equipment or relics, a build plan, or a captive. */
export class TabRenameView extends NameDialog {
  declare openArgs: [id: number, systemName: keyof typeof owners, about?: string]

  override onAfterOpen(): void {
    const [, systemName, about] = this.openArgs
    this.limitNum = owners[systemName]?.limit ?? 8
    // This limits typing, while faultOf counts Chinese characters twice. Five of them count as 10
    // and are refused at a limit of 8.
    this.box.maxLength = this.limitNum
    this.box.placeholder = textWith(Texts.UpToLetters, this.limitNum)
    this.need("txtDesc", Label).text = about || GetLanguage(Texts.SetPurpose)
  }

  protected override senderNow(): (name: string) => void {
    // Read before the function is returned, so a late reply still renames the first target if the
    // view has been opened for another one since.
    const [id, systemName] = this.openArgs
    return name => owners[systemName]?.send(id, name)
  }
}
