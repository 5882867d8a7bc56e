import { readFileSync } from "node:fs"
import type { After } from "../../../../tools/samples"
import type { Player } from "../../../../world/Player"
import { book, bookingOf } from "../../../../world/wedding/bookings"
import { bridesOf, partyIn } from "../../../../world/wedding/Party"
import { update } from "../../../base/update"
import type { Channel } from "../../../config/contract/chat"
import { Invitation } from "../../../config/contract/marriage"
import { prepare as dress } from "../../hero/equip/samples"
import type { SceneRole } from "../../shared/grounds/SceneRole"

/**
 * In a browser, the screens of a party are shown in front of its hall. The hero enters it in the middle, where the
 * guests on both sides are visible.
 */
export const samples = {
  MarryDialogView: [],
  MarryFavorView: [],
  MarryDateView: [],
  MarryFavorDetailView: () => {
    const friends = ISN("MarryDialogDataCache").GetFavorFriendInfo()?.friend_list
    const friend = friends?.[2] ?? { role_id: 900_040, favor: 260, favor_lv: 104 }
    return [friend.role_id, friend]
  },
  MarrySendFlowerView: [900_040, "Juniper"],
  MarryFlowerBuyView: [1106, 10],
  MarryFavorWeekTaskView: [],
  MarryProposeView: [900_040],
  MarryAcceptView: [900_040, "The lantern boats leave at nine. I have two tickets. Come with me?"],
  MarryWeddingAcceptView: () => {
    const values = ["2026/12/31 20:10", "Ida", "Rowan"]
    return [900_040, GetLanguage(204044).replace(/##(\d)/g, (_, place) => values[place - 1]!)]
  },
  MarryRingUpgradeView: [],
  MarryFireUseTipsView: [3],
  MarryInviteView: [],
  MarryWeddingInfoView: () => {
    // For `MarryPhotoView`, which then shows its photo at once.
    ISN("MarryControl").send_marry_photo_album_c2s(1)
    return []
  },
  MarryMapSceneView: (after: After) => {
    // Between the rows of guests, and above the notice of the ceremony.
    Object.assign(ISN("MarryDataCache").enterPos, { x: 0, y: -470 })
    if ("document" in globalThis)
      after("MarryMapSceneView", hall =>
        hall.after(0.5, () => {
          // The couple has come in from both sides.
          for (const [i, id] of (ISN("MarryDataCache").GetMarryStageInfo()?.bride_list ?? []).entries())
            (hall.mapScene.unitMap.get(`role:${id}`) as SceneRole | undefined)?.placeAt({ x: 240 * i - 120, y: 88 })
          ISN("ChatControl").reqChatMessage(8 satisfies Channel.Marry, 1, "So many hats!")
        }),
      )
    return []
  },
  MarryPhotoView: [],
  MarryShotView: (after: After) => {
    if (!("document" in globalThis))
      return [{ width: 476, height: 335, pixels: new Uint8Array(476 * 335 * 4).fill(220) }]
    after("MarryMapSceneView", hall =>
      hall.after(0.6, () => {
        const { mapScene } = hall
        // The couple has arrived in the middle.
        const couple = ISN("MarryDataCache").GetMarryStageInfo()?.bride_list ?? []
        for (const [i, id] of couple.entries())
          (mapScene.unitMap.get(`role:${id}`) as SceneRole | undefined)?.placeAt({ x: 160 * i - 80, y: 40 })
        mapScene.showNames(false)
        hall.after(0.05, () => mapScene.photograph())
      }),
    )
    // Photos show the part of the hall around the hero.
    Object.assign(ISN("MarryDataCache").enterPos, { x: 0, y: -190 })
    uiMgr.openView("MarryMapSceneView")
    return undefined
  },
  MarrySceneQAView: (after: After) => {
    const ask = () => {
      ISN("MarryDataCache").SetQuestion({ question: 1, answer_id: 1, answer: 0 })
      uiMgr.openView("MarrySceneQAView")
    }
    if (!("document" in globalThis)) return ask()
    // The hall's state arrives after it has opened.
    after("MarryMapSceneView", hall => hall.after(0.7, ask))
    Object.assign(ISN("MarryDataCache").enterPos, { x: 0, y: -480 })
    uiMgr.openView("MarryMapSceneView")
  },
  MarryWeddingNoticeView: (after: After) => {
    const announce = () => {
      const party = { wedding_id: 1, stage: 2, stage_time: 0, fire_val: 0, party_type: 3 }
      const cache = ISN("MarryDataCache")
      const info = cache.GetMarryStageInfo()
      if (info) info.stage = party.stage
      else cache.SetMarryStageInfo({ ...party, bride_list: [], ext: [], member_list: [] })
      uiMgr.openView("MarryWeddingNoticeView")
    }
    if (!("document" in globalThis)) return announce()
    after("MarryMapSceneView", hall => {
      // The feast may have begun.
      for (const name of ["guide", "buttons"]) hall.need(name).opacity = 0
      hall.after(0.7, () => {
        // The couple has come in from both sides.
        for (const [i, id] of (ISN("MarryDataCache").GetMarryStageInfo()?.bride_list ?? []).entries())
          (hall.mapScene.unitMap.get(`role:${id}`) as SceneRole | undefined)?.placeAt({ x: 240 * i - 120, y: 88 })
        announce()
      })
    })
    Object.assign(ISN("MarryDataCache").enterPos, { x: 0, y: -470 })
    uiMgr.openView("MarryMapSceneView")
  },
}

/** Gives the hero friends, flowers and a ring, and begins a wedding. */
export function prepare(player: Player): void {
  dress(player)
  player.saved.goods[3] = 2_000_000
  update(player.saved.goods, { 2: 1200, 1106: 8, 1114: 45 })
  player.data("ring").exp = 130
  player.saved.day = player.world.day()
  update(player.data("favor"), { flowers: 12, weddings: 1 })
  const near = player.world.people.near(player, 12)
  player.data("friend").friends = near.map(({ id }) => id)
  for (const [i, { saved }] of near.entries())
    player.world.command(player, `favor ${saved.name} ${Math.max(0, 260 - 40 * i)}`)
  player.world.command(player, "wedding 3")
  const party = partyIn(player.world)!
  // The ceremony has begun, and lasts until all pictures are taken.
  Object.defineProperty(party.row, "process_time", { value: [20, 1200, 65, 180, 10, 5], configurable: true })
  party.skipStage()
  // Taken with the camera in the hall.
  player.world.store.shared("pictures", (): Record<string, string> => ({}))["photos/wedding.png"] = readFileSync(
    "pictures/wedding.png",
    "base64",
  )
  player.world.store
    .shared("weddingAlbum", () => ({ pages: [] as object[] }))
    .pages.push({
      wedding: 1,
      photo: "photos/wedding.png",
      word: "So many hats!",
      time: player.world.seconds(),
      couple: bridesOf(party.couple),
    })
  // The hero's own party is booked, and some friends are invited.
  const [, , partner, ...guests] = near
  player.world.command(player, `bond 2 ${partner!.saved.name}`)
  player.world.command(player, `favor ${partner!.saved.name} 280`)
  player.data("marry").paid = 3
  player.world.tables.Wedding_time.rows.find(({ id }) => book([player, partner!], 3, id))
  const answers = [Invitation.Accepted, Invitation.Sent]
  Object.assign(bookingOf(player)!.guests, Object.fromEntries(answers.map((answer, i) => [guests[i]!.id, answer])))
}
