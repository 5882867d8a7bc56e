/**
 * Supplies sample arguments for opening views, keyed by view name, and the goods that the player
 * should own meanwhile. An entry is either the array of arguments or a function that returns it,
 * which delays lookups in tables, texts and `MainView` until the sample is used. The rewards and
 * the ranking are built first, because the map refers to them directly.
 */
const rewards = [1001, 1002, 2, 1012, 1023].map((gtid, i) => ({
  gtid,
  num: i * 7 + 5,
  type: 0,
}))

/** The portraits that belong to these names show the same hair as the figures. */
const heroes = [
  ["Maple21", 1111, 4, 2, 12061, 20041, 9],
  ["Juniper54", 1131, 8, 1, 14021, 20031, 13],
  ["Basil41", 1001, 2, 2, 11031, 20021, 12],
  ["Wren90"],
  ["Hazel12"],
  ["Sorrel55"],
] as const
/**
 * Heroes with only a name fall back to job figure 1001, hair 3 and gender 1, and have no equipment
 * or skin. Scores drop by 617,250 per rank, from 9,000,000 to 5,913,750 for the sixth.
 */
const rank_info = heroes.map(([name, job_figure = 1001, hair_figure = 3, gender = 1, weapon, hat, skin], i) => ({
  belong_id: i + 1,
  rank: i + 1,
  name,
  score: 9_000_000 - i * 617_250,
  head: { url: `heads/${name}`, frame_id: 1 },
  figure: {
    job_figure,
    hair_figure,
    gender,
    mount_figure: 0,
    artifact_figure: 0,
    equip_list: weapon
      ? [
          { k: 1, v: weapon },
          { k: 2, v: hat },
        ]
      : [],
    skin_list: skin ? [{ k: 2, v: skin }] : [],
  },
}))
/**
 * The player's own rank of 57 lies outside the six listed entries, so it is given separately.
 */
const ranks = { rank_data_list: [{ type: 1020, max_page: 1, rank_info, my_rank_info: { rank: 57, score: 100_000 } }] }

export const samples = {
  ReconnectView: [],
  VideoView: ["", false],
  GoodsGetView: [rewards, [1, 500]],
  GoodsGetView2: [1023],
  ItemUseView: () => [1002, 12, undefined, 3],
  // The tip needs a node as its anchor, so `MainView` must exist when this function is called.
  ItemTipsView: () => [1001, uiMgr.getView("MainView")!.node.find("subRoots/boxRoot/btnBox")],
  ItemGetWayView: [1001],
  ItemMultiTipsView: [2302],
  RewardPreview: () => {
    // Ids below 1000 get a count of 500, the others 5: [1, 500], [2, 500], [1001, 5], [1012, 5].
    const rewardList = [1, 2, 1001, 1012].map(gtid => [gtid, gtid < 1000 ? 500 : 5])
    return [{ title: configGoods.getDataByKey(2302)!.name, rewardList }]
  },
  CommonRankView: [ranks, { desType: 1 }],
  ItemBuyView: [1012],
  InformView: [{ id: 1001, name: "Maple 231", evidence: "You fight like a spoon!" }],
  ComplainView: [18],
  CommonTipView: () => [GetLanguage(201711)],
  ItemPreviewView: [27002],
  ItemMountPreviewView: [1],
  CommonPopTipsView: () => [
    configGoods.getDataByKey(1001)!.desc,
    uiMgr.getView("MainView")!.node.find("subRoots/boxRoot/btnBox"),
  ],
  CommonScrollTipsView: () => [GetLanguage(200820)],
  CommonGuideView: [1],
  DesTipsView: () => [
    configGoods.getDataByKey(1001)!.name,
    configGoods.getDataByKey(1001)!.desc,
    uiMgr.getView("MainView")!.node.find("subRoots/boxRoot/btnBox"),
  ],
}

/** Gives the hero goods for the views to show. */
export function prepare({ saved }: { saved: { goods: Record<number, number> } }): void {
  // Replaces the saved count instead of adding to it, so repeated calls give the same result.
  // Other goods keep their counts.
  for (const gtid of [1, 2, 1001, 1002, 1012, 2302]) saved.goods[gtid] = 900
}
