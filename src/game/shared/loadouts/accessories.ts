import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { OpenFunction } from "../../../config/contract/functions"
import { Gender } from "../../../config/contract/gender"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { frameOf } from "../widgets/frameOf"

type Frame = readonly [atlas: string, name: string]

interface Picture {
  frame: Frame
  icon: Frame
  level?: string
}

interface Carried {
  /** The function that unlocks the slot. */
  readonly function: OpenFunction
  picture(): Picture | undefined
  /** Whether the empty slot shows no symbol. */
  isBlank?(): boolean
}

/** What a hero uses besides equipment. It doesn't depend on the chosen set of equipment. */
export const accessories = {
  mount: {
    function: OpenFunction.FUNC_MOUNT,
    picture() {
      const mount = configMount.getDataByKey(ISN("HorseDataCache").horse_id)
      return mount && { frame: frameOf(mount.quality, "big_path"), icon: ["icon_mount", mount.icon] }
    },
  },
  artifact: {
    function: OpenFunction.FUNC_ARTIFACT,
    picture() {
      const artifact = configArtifact.getDataByKey(ISN("ArtifactDataCache").artifact_id)
      return artifact && { frame: frameOf(artifact.quality, "big_path"), icon: ["icon_artifact", artifact.icon] }
    },
  },
  /** The relic in the highest slot. */
  relic: {
    function: OpenFunction.FUNC_LEGACY,
    picture() {
      const placed = [...ISN("RelicDataCache").relicIdToInfo.values()].filter(({ location }) => location > 0)
      const best = placed.sort((a, b) => b.location - a.location || a.id - b.id)[0]
      return best && { frame: frameOf(best.location + 1), icon: ["icon_relic", String(best.cfg_id)] }
    },
    isBlank: () => ISN("RelicDataCache").findCount > 0,
  },
  fate: {
    function: OpenFunction.FUNC_FATE,
    picture() {
      const card = ISN("FateDataCache").GetShowFate()
      if (!card) return undefined
      const frameName = String(ConfigGlobal.fate_quality_pos[card.cfg.quality - 1]?.[1] ?? "")
      return { frame: ["fate", frameName], icon: ["icon_fate", card.cfg.icon], level: `lv.${card.lv}` }
    },
  },
  wing: {
    function: OpenFunction.FUNC_BACK,
    picture() {
      const wing = configBack_decoration.getDataByKey(ISN("WingDataCache").wing_id)
      return wing && { frame: frameOf(wing.quality), icon: ["icon_item", wing.icon_small] }
    },
  },
  ring: {
    function: OpenFunction.FUNC_RING,
    picture() {
      const ring = configRing.getDataByKey(ISN("MarryDialogDataCache").GetRingInfo().ring_id)
      return ring && { frame: frameOf(ring.quality), icon: ["icon_ring", iconOfRing(ring)] }
    },
  },
} satisfies Record<string, Carried>

export type AccessoryName = keyof typeof accessories

/**
 * Fills an `AccessorySlot`. Empty slots show the symbol `imgType`, unless the player owns relics but wears none. The
 * fate slot has a lock only on the main screen, where `Entries` shows it.
 */
export function showAccessory(view: BaseView, slot: Node, name: AccessoryName): void {
  const { function: id, picture, isBlank }: Carried = accessories[name]
  const isOpen = ISN("RoleDataCache").CheckFuncOpen(id)
  if (name !== "fate") need(slot, "lock").active = !isOpen
  const shown = isOpen ? picture() : undefined
  const frame = need(slot, "imgFrame", Sprite)
  const icon = need(slot, "imgIcon", Sprite)
  frame.node.active = icon.node.active = !!shown
  need(slot, "imgType").active = !shown && !(isOpen && isBlank?.())
  need(slot, "txtLevel", Label).text = shown?.level ?? ""
  if (!shown) return
  view.loadIcon(frame, ...shown.frame)
  view.loadIcon(icon, ...shown.icon)
}

/** Returns the ring's icon for the player's gender. */
export function iconOfRing({ icon1, icon2 }: Row<"Ring">): string {
  return ISN("RoleDataCache").GetGender() === Gender.Female ? icon2 : icon1
}
