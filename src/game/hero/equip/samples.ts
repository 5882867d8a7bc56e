/*
 * Supplies the arguments with which the equipment views can be opened as samples, and prepares a
 * hero for them. An entry is either a ready list of arguments or a function, which looks up pieces
 * or opens an underlying view only when it is called. `prepare` makes the worn and new pieces that
 * these functions look for, so it has to come first.
 */
import type { After } from "../../../../tools/samples"
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import type { RoleEventDefine } from "../role/RoleDefine"

/** The id of the best new piece. */
const waiting = () => [ISN("EquipModel").getEmptyEquipIdList(true, 0)[0]]

export const samples = {
  EquipEditView: waiting,
  EquipTempBagView: [],
  // The argument is undefined if nothing is worn at location 1.
  EquipDetailView: () => [ISN("EquipModel").getEquipByLocation(1)?.equip_id],
  // Below the attribute that it explains, over the bonuses of the set.
  EquipEditTipsView: () => {
    const pieces = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map(location => ISN("EquipModel").getEquipByLocation(location))
    // Needs at least one worn piece with a random attribute, since the next lines read its first
    // one.
    const piece = pieces.find(piece => piece?.rand_attr.length)!
    uiMgr.openView("EquipDetailView", piece.equip_id)
    const { name, desc } = configAttribute.getDataByKey(piece.rand_attr[0]!.k)!
    // A plain object takes the place of the anchor node, with a fixed position and height.
    return [name, desc, { toWorld: () => ({ x: -155, y: 0 }), height: 52 }]
  },
  EquipAutoOpenView: () => {
    const model = ISN("EquipModel")
    model.tryLoadLocalInfo()
    for (const [set, slot, attribute] of [
      [0, 0, 1004],
      [0, 1, 1016],
      [1, 0, 1017],
    ] as const)
      model.setAttrConditionDetail(set, slot, attribute)
    return []
  },
  // Below the button that opens it.
  EquipConditionListView: () => {
    uiMgr.openView("EquipAutoOpenView")
    const targetNode = { parent: {}, toWorld: () => ({ x: 0, y: 220 }), width: 380, height: 64 }
    return [{ typeStr: "quality", descStr: GetLanguage(200262), selectValue: 3, targetNode }]
  },
  EquipMultiOpenView: [],
  BoxUpgradeView: [],
  EquipFigureView: [2],
  // A tab of RolePlanView.
  EquipSwitchView: (after: After) => {
    after("RolePlanView", () =>
      normalEvent.emit("PLAN_JUMP_SET_INDEX" as typeof RoleEventDefine.PLAN_JUMP_SET_INDEX, 112),
    )
    uiMgr.openView("RolePlanView")
  },
}

/** A hero with ten worn pieces and a few new ones. */
export function prepare(player: Player): void {
  const { saved, world } = player
  const equip = player.data("equip")
  update(saved.goods, { 1: 250_000, 3: 1_000_000, 1001: 500, 1002: 12 })
  update(equip.box, { lv: 14, exp: 2 })
  // Has seen the tutorial about automatic opening.
  player.data("clientData").records[3] = { auto_open_guide: "1" }
  const open = () => world.answer(player, "equip.equip_box_open_c2s", {})
  // Unworn pieces have location 0 and are dropped, and the set counts each location once. So ten
  // pieces in nine locations don't count as dressed.
  const isDressed = () => new Set(equip.pieces.map(({ location }) => location).filter(Boolean)).size === 10
  // Opens at least 40 boxes and then goes on until all ten locations are filled, but stops at 200
  // in any case. A hero dressed after 25 boxes still opens 40; one dressed by the 63rd stops
  // there.
  for (let i = 0; i < 40 || (i < 200 && !isDressed()); i++) {
    open()
    // Each new piece is put on at once, so it must follow `open`, which sets `lastId`.
    world.answer(player, "equip.equip_wear_c2s", { equip_id: equip.lastId })
  }
  // Clears away what the loop left unworn, so that the new pieces are just those of the nine boxes
  // opened next.
  const unworn = equip.pieces.filter(piece => !piece.location)
  world.answer(player, "equip.equip_shop_c2s", { equip_ids: unworn.map(piece => piece.equip_id) })
  for (let i = 0; i < 9; i++) open()
}
