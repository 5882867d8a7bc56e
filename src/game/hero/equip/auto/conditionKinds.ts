import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import type { Node } from "../../../../engine/Node"
import { delayText } from "../../../shared/loadouts/skills"
import { type ConditionChange, type ConditionKind, EquipQuality } from "../EquipDefine"

type Value = ConditionChange["selectValue"]

/** The argument of `EquipConditionListView`. */
export interface ConditionArgs {
  typeStr: ConditionKind
  /** For qualities: a text with a placeholder for the quality's name, or a text to append to the name. */
  descStr?: string
  selectValue: number
  listIdx?: number
  idx?: number
  /** Whether the list opens above the button instead of below it. */
  onUp?: boolean
  /** The button that opens the list. */
  targetNode?: Node
}

interface Kind {
  rows(args: ConditionArgs): readonly Value[]
  label(value: number, args: ConditionArgs): string
  colour?(value: number): number
  /** Returns the box level that unlocks a row, or undefined if the row is unlocked. */
  lockedUntil?(value: Value): number | undefined
  /** Whether the list scrolls, because it can have many rows. */
  scrolls?: boolean
}

const CREAM = 0xfff9e5
const LOCKED = 0x7f7c72

const nameOfAttribute = (id: number) =>
  id ? (configAttribute.getDataByKey(id)?.name ?? "") : GetLanguage(Texts.Anything)

/** Returns the number of a row. Rows of batch sizes also contain the required box level. */
export function numberOf(value: Value): number {
  return typeof value === "number" ? value : value[1]!
}

export const conditionKinds: Record<ConditionKind, Kind> = {
  quality: {
    rows: () => Array.from({ length: EquipQuality.GILT }, (_, i) => i + 1),
    label(quality, { descStr = "" }) {
      const { nameStr } = ISN("EquipModel").getEquipQualityNameAndColor(quality)
      return descStr.includes("%s") ? format(descStr, nameStr) : nameStr + descStr
    },
    colour: quality => ISN("EquipModel").getEquipQualityNameAndColor(quality, true).nameColor,
  },
  attr: {
    rows({ listIdx = 0, idx = 0 }) {
      const other = ISN("EquipModel").getAttrConditionByIdx(listIdx, 1 - idx)
      return [0, ...ConfigGlobal.high_attr.filter(id => id !== other)]
    },
    label: nameOfAttribute,
    scrolls: true,
  },
  multiNum: {
    rows: () => [...ConfigGlobal.batch_auto_open_box].reverse(),
    label: size => ISN("EquipModel").getMultiNumName(size),
    colour: size => (ISN("EquipModel").checkNumUnlock(size) ? CREAM : LOCKED),
    lockedUntil: value =>
      typeof value === "number" || ISN("EquipModel").checkNumUnlock(numberOf(value)) ? undefined : value[0],
  },
  delay: { rows: () => ConfigGlobal.skill_delay, label: delayText, scrolls: true },
  artifactattr: { rows: () => [0, ...ConfigGlobal.artifact_gem_attr], label: nameOfAttribute, scrolls: true },
  artifactquality: {
    rows: () => ISN("ArtifactDataCache").getGenQualityList(),
    label: (quality, { descStr = "" }) =>
      ISN("ArtifactDataCache").getGemQualityNameAndColor(quality, true).nameStr + descStr,
    colour: quality => ISN("ArtifactDataCache").getGemQualityNameAndColor(quality, true).nameColor,
  },
}

export function colourOf(kind: Kind, value: number): number {
  return kind.colour?.(value) ?? CREAM
}
