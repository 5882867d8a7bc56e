import type { Player } from "../../../../world/Player"

export const samples = {
  ArtifactView: [],
  ArtifactSkinView: () => void uiMgr.openView("ArtifactView"),
  ArtifactUpgradeView: { of: "ArtifactView", tab: 91 },
  ArtifactRefinedView: { of: "ArtifactView", tab: 93 },
  ArtifactGetView: [101],
  ArtifactUpgradeInfoView: [101, 3],
  ArtifactUpgradeResultView: [],
  ArtifactGemView: [2],
  ArtifactInfoTipsView: () => [
    ISN("ArtifactDataCache").getSortedGemList()[0]!.id,
    uiMgr.getView("MainView")!.need("top"),
    1,
  ],
  ArtifactGemUpgradeView: () => [ISN("ArtifactDataCache").getSortedGemList()[0]!.id],
  ArtifactGemResultView: () => {
    const gem = ISN("ArtifactDataCache").getSortedGemList()[0]!
    const base_attr = gem.base_attr.map(({ k, v }) => ({ k, v: 4 * v }))
    return [gem, { ...gem, lv: 4, base_attr }]
  },
}

/** Gives the player artifacts, goods and gems. */
export function prepare(player: Player): void {
  const { saved, world } = player
  saved.goods[3] = 30_000_000
  saved.level = 60
  Object.assign(saved.goods, { 1: 125_000, 1017: 160, 28101: 3, 28102: 1, 1141: 14, 1143: 30, 1144: 8 })
  Object.assign(player.data("artifact"), { use: 101, exp: 600, skins: { 101: 3, 103: 7 }, skill: 101 })
  world.answer(player, "artifact_gem.artifact_gem_info_c2s", {})
  for (const { id, pos } of Object.values(player.data("gem").gems).filter(({ pos }) => pos !== 3))
    world.answer(player, "artifact_gem.artifact_gem_wear_c2s", { pos_id: pos, gem_id: id })
}
