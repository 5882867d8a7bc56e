/*
 * The pass window of children's day, in the event's shared look.
 */
import { PassWindow } from "../common/parts"
import { toys } from "./skin"

export default <PassWindow title="Toy pass" thing="pass_blue" item point={0.6} {...toys} />
