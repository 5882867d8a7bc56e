import type { Head, PlayerInfoList } from "../../../../build/generated/messages"
import { PlayerAttr } from "../../../config/contract/character"
import { UNSEEN } from "../../../config/contract/fights"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { personOf } from "../person"

interface Fighter {
  id: number
  name: string
  power: number
  job: number
  sex?: number
  head?: Head | null
}

/** A fight that can be replayed. */
export interface Report {
  /** The id of the replay. */
  vid: number
  /** In server seconds. */
  time: number
  /** The winner's role id. */
  win_id: number
  atk_role: Fighter
  def_role: Fighter
  isNew: boolean
}

/** Converts a received report, in which the players are attribute lists. */
export function reportOf(received: {
  vid: number
  time: number
  win_id: number
  ext: readonly { k: number; v: number }[]
  atk_info_list: PlayerInfoList
  def_info_list: PlayerInfoList
}): Report {
  const { vid, time, win_id, ext, atk_info_list, def_info_list } = received
  const isNew = ext.some(({ k, v }) => k === UNSEEN && v === 1)
  return { vid, time, win_id, isNew, atk_role: fighterOf(atk_info_list), def_role: fighterOf(def_info_list) }
}

/** Converts a player's attribute list. Without a frame id, neither the frame nor the picture is shown. */
function fighterOf(list: PlayerInfoList): Fighter {
  const person = personOf(list)
  const hasHead = list.kv.some(({ k }) => k === PlayerAttr.ROLE_ATTR_HEAD_FRAME_ID)
  return { ...person, head: hasHead ? person.head : null }
}

/** Formats a time, given in server seconds, in the server's time zone. */
export function fightTimeText(time: number): string {
  const moment = TimeUtil.formatDate(TimeUtil.ServerDate(time * 1000), "yyyy/MM/dd hh:mm:ss")
  return `${moment}${TimeUtil.GetServerTimeZoneStr()}`
}
