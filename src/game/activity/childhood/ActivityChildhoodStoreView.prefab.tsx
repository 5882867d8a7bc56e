/*
 * The shop window of children's day, in the shared look.
 */
import { StoreWindow } from "../common/parts"
import { toys } from "./skin"

export default <StoreWindow title="Toy shop" thing="toyshop_blue" {...toys} />
