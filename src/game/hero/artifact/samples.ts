import type { After } from "../../../../tools/samples"
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"

export const samples = {
  ArtifactView: [],
  ArtifactSkinView: () => void uiMgr.openView("ArtifactView"),
  ArtifactUpgradeView: { of: "ArtifactView", tab: 91 },
  ArtifactRefinedView: { of: "ArtifactView", tab: 93 },
  ArtifactGetView: [101],
  ArtifactUpgradeInfoView: [101, 3],
  ArtifactUpgradeResultView: [],
  ArtifactGemView: [2],
  // Below a gem in the ring.
  ArtifactInfoTipsView: (after: After) => {
    after("ArtifactView", window => window.setIndex(93))
    uiMgr.openView("ArtifactView")
    const slot = { toWorld: () => ({ x: -154, y: 250 }), height: 128 }
    return [ISN("ArtifactDataCache").gemIn(2)!.id, slot, 1]
  },
  // With polishing cloths that raise it by a level and nearly by another one, so that its numbers suit the full bar.
  ArtifactGemUpgradeView: (after: After) => {
    const gem = ISN("ArtifactDataCache")
      .getSortedGemList()
      .find(({ lv }) => lv === 1)!
    const neededAt = (level: number) =>
      configArtifact_gemlevel.getDataByKeys("quality", gem.quality, "level", level)?.exp ?? 0
    const cloths = Math.min(Math.floor((neededAt(1) + neededAt(2) - 1) / 100), 14)
    after("ArtifactGemUpgradeView", window => {
      for (let i = 0; i < cloths; i++) window.toggle("cloth", i)
    })
    return [gem.id]
  },
  ArtifactGemResultView: () => {
    const gem = ISN("ArtifactDataCache")
      .getSortedGemList()
      .find(({ lv, rand_attr }) => lv === 1 && rand_attr.length)!
    const base_attr = gem.base_attr.map(({ k, v }) => ({ k, v: Math.round((v / gem.lv) * (gem.lv + 4)) }))
    // The fourth level brings another attribute.
    return [
      { ...gem, rand_attr: [] },
      { ...gem, lv: gem.lv + 4, base_attr, rand_attr: gem.rand_attr.slice(0, 1) },
    ]
  },
}

/** Random attributes of all worn gems, so that their sums fit into the windows. */
const shared = [
  { k: 1020, v: 165 },
  { k: 1035, v: 192 },
  { k: 1047, v: 148 },
  { k: 2008, v: 176 },
  { k: 2010, v: 210 },
]

/** Gives the player artifacts, goods and gems. The worn gems have higher levels, and four are of one set. */
export function prepare(player: Player): void {
  const { saved, world } = player
  saved.goods[3] = 30_000_000
  saved.level = 60
  update(saved.goods, { 1: 125_000, 1017: 160, 28101: 3, 28102: 1, 1141: 14, 1143: 100, 1144: 12 })
  update(player.data("artifact"), { use: 101, exp: 600, skins: { 101: 3, 103: 7 }, skill: 101 })
  world.answer(player, "artifact_gem.artifact_gem_info_c2s", {})
  const gems = Object.values(player.data("gem").gems)
  for (const [i, gem] of gems.entries()) {
    const main = new Set(gem.base_attr.map(({ k }) => k))
    gem.rand_attr = gem.rand_attr.filter(({ k }, i, all) => !main.has(k) && all.findIndex(one => one.k === k) === i)
    gem.is_red = i % 6 ? 0 : 1
  }
  for (const { id, pos } of gems.filter(({ pos }) => pos !== 3))
    world.answer(player, "artifact_gem.artifact_gem_wear_c2s", { pos_id: pos, gem_id: id })
  const { worn } = player.data("gem")
  for (const [i, gem] of gems.filter(({ id, pos }) => worn[pos] === id).entries()) {
    gem.lv = 8 + i
    if (i < 4) gem.suit = 1
    for (const main of gem.base_attr) main.v *= gem.lv
    gem.rand_attr = shared.filter(({ k }) => gem.base_attr.every(main => main.k !== k)).slice(0, 4)
  }
}
