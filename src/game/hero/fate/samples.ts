/*
 * Provides sample states of the fate views and a player to show them with. An entry of samples is
 * a list of opening arguments, a tab of another view, or a function that opens a view itself or
 * returns arguments when called. The player's state is built in order: goods first, then draws,
 * then wearing and levelling cards from that hand, then the climbing records.
 */
import type { After } from "../../../../tools/samples"
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import { ChapterType } from "../../../battle/enums"
import type { FateBreakView } from "./FateBreakView"

export const samples = {
  FateTabView: [],
  FateMainView: () => void uiMgr.openView("FateTabView"),
  FateMergeView: { of: "FateTabView", tab: 23 },
  // With a few chosen cards.
  FateBreakView: (after: After) => {
    after("FateTabView", window => {
      window.setIndex(22)
      window.after(0.4, () => {
        // Looked up after the delay; if the page isn't there, no card is toggled.
        const page = window.subViews.get("FateBreakView") as FateBreakView | undefined
        const cards = [...ISN("FateDataCache").fateList.values()].filter(({ cfg }) => cfg.quality === 3)
        for (const card of cards.slice(0, 6)) page?.toggle(card)
      })
    })
    uiMgr.openView("FateTabView")
  },
  FateGetView: { of: "FateTabView", tab: 24 },
  // Above the button that opens it.
  FateBreakTipsView: (after: After) => {
    after("FateTabView", window => window.setIndex(22))
    uiMgr.openView("FateTabView")
    return [{ toWorld: () => ({ x: 170, y: -174 }), height: 64 }, 0]
  },
  // The next level raises its skill, too.
  FateInfoView: () => [[...ISN("FateDataCache").fateList.values()].find(({ lv }) => lv === 3)],
  FateAttrView: [],
  FatePreView: [],
  FateGungeonView: [],
  FateGungeonRankView: [],
  FateWishView: [],
  FateWishpreView: [],
  FateNewView: [501],
  // Takes the card with the highest cfg_id; without cards the id is undefined.
  FateMergeGetView: () => [[...ISN("FateDataCache").fateList.values()].sort((a, b) => b.cfg_id - a.cfg_id)[0]?.id, []],
  FateMergeChooseView: () => [
    {
      type: 1,
      id_list: [],
      old_fate: { id: 1, cfg_id: 601, lv: 1, is_red: 0, skill: { skill_id: 7803, skill_lv: 4 } },
      new_fate: { id: 1, cfg_id: 601, lv: 1, is_red: 0, skill: { skill_id: 7805, skill_lv: 2 } },
    },
  ],
  FateChooseView: [1026],
  FateUseView: [],
}

/** Gives the hero a hundred cards, wears four different ones, and lets the realm climb the house of cards. */
export function prepare(player: Player): void {
  const { saved, world } = player
  saved.goods[3] = 30_000_000
  saved.level = 60
  update(saved.goods, { 2: 30_000, 1020: 800, 1021: 100, 1026: 2 })
  for (let i = 0; i < 10; i++) world.answer(player, "fate.fate_pray_c2s", { type: 10 })
  const { cards } = player.data("fate")
  // Needs the draws above, which fill the hand. With the highest cfg_id first, the filter below
  // keeps the highest card of each suit.
  const hand = Object.values(cards).sort((a, b) => b.cfg_id - a.cfg_id)
  const suitOf = (card: (typeof hand)[number]) => card.cfg_id % 100
  // Of 601 and 501, which are both suit 1, only 601 stays.
  const different = hand.filter((card, i) => hand.findIndex(other => suitOf(other) === suitOf(card)) === i)
  for (const [i, card] of different.slice(0, 4).entries())
    world.answer(player, "fate.fate_inlay_c2s", { type: 0, pos_id: i + 1, id: card.id })
  // Levels the first card three times and the last one twice; both need a non-empty hand.
  for (let i = 0; i < 3; i++) world.answer(player, "fate.fate_level_up_c2s", { id: hand[0]!.id })
  for (let i = 0; i < 2; i++) world.answer(player, "fate.fate_level_up_c2s", { id: hand.at(-1)!.id })
  // Comes after the draws and level-ups, which run with the goods set above.
  update(saved.goods, { 1020: 800, 1021: 24 })
  const climb = (member: Player, best: number) => {
    // Replaces the whole record; a best of 12 gives a next of 13.
    member.data("dungeon").records[ChapterType.Fate] = { best, next: best + 1, resets: 0, capFrom: 0 }
  }
  climb(player, 12)
  // The first neighbour gets a best of 38, the second 37 and so on, so no two of them tie.
  for (const [i, member] of world.people.near(player, 30).entries()) climb(member, 38 - i)
  saved.goods[30601] = 1
  saved.goods[30501] = 2
}
