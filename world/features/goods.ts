/*
 * Answers the requests about a player's goods: listing, using, buying, composing and gift codes.
 * Using goods first looks for an effect registered by another feature; if there is none, the
 * goods' type decides what they open into. The handlers check a request in full before they give
 * anything, and where something is paid, the goods in return come after the payment. Used gift
 * codes are the one thing saved here; amounts live in the player's saved goods.
 */
import { Goods } from "../../build/generated/goods"
import type { Messages } from "../../build/generated/messages"
import { FIRST_ITEM, GoodsType } from "../../src/config/contract/goods"
import { pickOne } from "../chance"
import { amountOf, type GoodsPair, give, pay, reward, rewardsOf, summed } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { isCount, Refusal, refuse } from "../refuse"
import { isSummonable } from "../summonable"

declare module "../Feature" {
  interface PlayerData {
    /**
     * The gift codes the player has used, in upper case.
     */
    goods: { codes: string[] }
  }
}

/** The maximum number of goods per use. */
const MOST = 10_000

/** The reply to unknown and to used gift codes. */
const UNKNOWN = 1

/** Gift codes and their goods. Each player can use a code once. The notices on the login screen name the codes. */
const giftCodes: Readonly<Record<string, readonly GoodsPair[]>> = {
  PAPER: [
    [Goods.Diamond, 500],
    [Goods.Box, 30],
  ],
  CRANE: [
    [Goods.Scroll, 10],
    [Goods.Whistle, 10],
  ],
}

/** The player's goods: using, buying and composing them, and gift codes. */
export default feature({
  name: "goods",
  fresh: () => ({ codes: [] }),

  requests: {
    "goods.goods_info_c2s"(player) {
      const owned = Object.entries(player.saved.goods).map(([gtid, num]) => ({
        goods_id: +gtid,
        goods_gtid: +gtid,
        num,
      }))
      // Ids below `FIRST_ITEM` are kept in the same record but left out of this list.
      player.send("goods.goods_info_s2c", { goods_list: owned.filter(({ goods_id }) => goods_id >= FIRST_ITEM) })
    },

    "goods.goods_use_c2s"(player, { goods_id, num, choose_gtid }) {
      // The first feature with an effect for these goods handles the use, whatever their type in
      // the table.
      const use = player.world.features.find(({ goodsEffects }) => goodsEffects?.[goods_id])?.goodsEffects?.[goods_id]
      if (use) {
        // The amount is checked up front because the effect runs before the payment. Paying first
        // would cost the player the goods even when the effect declines.
        if (!isCount(num) || amountOf(player, goods_id) < num) refuse(player, Refusal.NotEnough)
        else if (!use(player, num)) refuse(player, Refusal.Invalid)
        else {
          pay(player, [[goods_id, num]])
          player.send("goods.goods_use_s2c", {})
        }
        return
      }
      const { Goods, Output } = player.world.tables
      const { type, effect = [] } = Goods.getDataByKey(goods_id) ?? {}
      // Choice goods list their options in `effect`. They are put into the shape of `Output` rows,
      // with a probability of 0 that isn't read here. Other types have no group and are refused.
      const group =
        type === GoodsType.Group
          ? Output.getDataByList("groupid", Number(effect[0]))
          : type === GoodsType.Choice
            ? effect.map(item => ({ item: item as readonly number[], prob: 0 }))
            : undefined
      const choice = group?.find(({ item }) => item[0] === choose_gtid)
      // Choice goods need a listed option. Group goods can also be used without one.
      const isChosen = choice || (type === GoodsType.Group && !choose_gtid)
      if (!group?.length || !isCount(num) || num > MOST || !isChosen) refuse(player, Refusal.Invalid)
      else if (!pay(player, [[goods_id, num]])) refuse(player, Refusal.NotEnough)
      else {
        player.send("goods.goods_use_s2c", {})
        // Multiplies the amount but not the id: choosing [101, 5] with `num` 3 gives [101, 15].
        // Without a choice, the used goods themselves go to `reward`.
        reward(player, choice ? [choice.item.map((value, i) => (i ? value * num : value))] : [[goods_id, num]])
      }
    },

    "goods.goods_buy_c2s"(player, { goods_id, num }) {
      const [currency, price] = player.world.tables.Goods.getDataByKey(goods_id)?.price ?? []
      // Goods without a price in the table can't be bought.
      if (!currency || !price || !isCount(num)) refuse(player, Refusal.Invalid)
      else if (!pay(player, [[currency, price * num]])) refuse(player, Refusal.NotEnough)
      else {
        give(player, [[goods_id, num]])
        player.send("goods.goods_buy_s2c", {})
      }
    },

    "goods.goods_gift_code_c2s"(player, { gift_code }) {
      // Spaces around the code and its case don't matter: " paper " is read as PAPER. The same
      // form is stored, so another spelling can't claim it again.
      const code = gift_code.trim().toUpperCase()
      const { codes } = player.data("goods")
      const gifts = giftCodes[code]
      if (!gifts || codes.includes(code)) player.send("goods.goods_gift_code_s2c", { code: UNKNOWN })
      else {
        codes.push(code)
        player.send("goods.goods_gift_code_s2c", { code: 0 })
        reward(player, gifts)
      }
    },

    "goods.goods_compose_skill_pet_c2s": compose,
  },
})

/** Turns spare pieces of skills or pets into random ones of the next quality. */
function compose(player: Player, { cost_list }: Messages["goods.goods_compose_skill_pet_c2s"]): void {
  const { Goods, Mix } = player.world.tables
  // Whether two goods are of the same type and the first can be summoned. The test of `goods`
  // keeps two unknown ids, both without a type, from matching.
  const fits = (one: number, other: number) => {
    const goods = Goods.getDataByKey(one)
    return goods?.type === Goods.getDataByKey(other)?.type && !!goods && isSummonable(player.world, goods)
  }
  const costs: GoodsPair[] = []
  const made: GoodsPair[] = []
  // Nothing is taken or given inside the loop, so an invalid entry refuses the whole request and
  // leaves the goods untouched.
  for (const { k, v } of cost_list) {
    const mix = Mix.getDataByKey(k)
    const better = mix ? Mix.rows.filter(row => row.quality === mix.quality + 1 && fits(row.id, k)) : []
    if (!mix?.cost || !better.length || !isCount(v) || amountOf(player, k) < mix.cost * v) {
      refuse(player, Refusal.Invalid)
      return
    }
    costs.push([k, mix.cost * v])
    // Each piece is drawn separately. With a cost of 5 and `v` 3, 15 pieces are taken and three
    // random ones of the next quality are made.
    for (let i = 0; i < v; i++) made.push([pickOne(better).id, 1])
  }
  if (!pay(player, costs)) {
    refuse(player, Refusal.NotEnough)
    return
  }
  const goods = summed(made)
  give(player, goods)
  player.send("goods.goods_compose_skill_pet_s2c", { reward_list: rewardsOf(goods) })
}
