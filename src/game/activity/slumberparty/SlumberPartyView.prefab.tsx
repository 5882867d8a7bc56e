/*
 * Lays out the wheel page with four of the shared buttons.
 */
import { poolWays, WheelPage } from "../common/parts"
import { party } from "./skin"

/**
 * The buttons keep the order of `poolWays`, not the order of the names here.
 */
const ways = poolWays.filter(({ name }) => ["store", "rates", "packs", "tasks"].includes(name))

export default <WheelPage title="Pyjama party" sure ways={ways} {...party} />
