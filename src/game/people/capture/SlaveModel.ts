/*
 * Looks up single values in captive records, so that callers needn't know how the records store
 * them as key and value pairs.
 */
import type { CaptureRoleInfo } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import type { CaptiveExt } from "../../../config/contract/capture"
import { PlayerAttr } from "../../../config/contract/character"

declare global {
  interface Singletons {
    SlaveModel: SlaveModel
  }
}

/** Reads the records of captives. */
export class SlaveModel {
  getSlaveInfoCount(): number {
    return ISN("SlaveDataCache").slavesInfo?.length ?? 0
  }

  /**
   * Returns undefined past the end and before the list has arrived.
   */
  getSlaveByIndex(index: number): CaptureRoleInfo | undefined {
    return ISN("SlaveDataCache").slavesInfo?.[index]
  }

  /** Returns the nickname that the master gave a captive. */
  getSlaveMark(hero?: CaptureRoleInfo): string {
    // An entry with an empty text is skipped, so it gives the default text just like a missing
    // entry.
    const nickname = hero?.info_list.ks.find(({ k, s }) => k === PlayerAttr.ROLE_ATTR_SLAVE_NAME && s)
    return nickname?.s ?? GetLanguage(Texts.NoNicknameYet)
  }

  /**
   * A missing record, a missing key and a stored 0 all give 0.
   */
  getExtValue(hero: CaptureRoleInfo | undefined, key: CaptiveExt): number {
    return hero?.ext_list.find(({ k }) => k === key)?.v ?? 0
  }
}
