import { md5 } from "../../src/base/md5"
import { book } from "../features/payment"
import { isName } from "../refuse"
import type { World } from "../World"
import { json, type Reply } from "./reply"

/**
 * Handles the store's report of a paid order. The store repeats it until it gets a reply with status 200. It returns the
 * money if the reply's code isn't 0.
 */
export function takeOrder(world: World, body: string): Reply {
  const { levers } = world
  if (levers.loseOrders > 0) {
    levers.loseOrders--
    return lost
  }
  const { id, price, productId, callbackInfo, sign } = JSON.parse(body)
  const [role, bundle] = String(callbackInfo).split("_").map(Number)
  const saved = world.store.role(role!)
  const row = world.tables.Pay_mall.getDataByKey(bundle!)
  const isSigned = sign === md5([id, price, productId, callbackInfo, "publisher"].join())
  if (!isSigned || !isName(id) || !saved || !row || Number(price) !== row.price)
    return json({ code: 3, msg: "No such order." })
  const isBooked = book(world.player(saved), { id, bundle: row.id })
  if (levers.loseOrderAnswers > 0) {
    levers.loseOrderAnswers--
    return lost
  }
  return json(isBooked ? { code: 0 } : { code: 4, msg: "Sold out." })
}

const lost: Reply = { status: 503 }
