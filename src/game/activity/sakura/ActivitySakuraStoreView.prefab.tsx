/*
 * Fills the shared store window with the teahouse picture and blossom skin.
 */
import { StoreWindow } from "../common/parts"
import { blossom } from "./skin"

export default <StoreWindow title="Teahouse" thing="teahouse" {...blossom} />
