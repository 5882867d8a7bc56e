/*
 * Lays out the relic chooser; a row of 282 leaves 206 for the places, enough for two lines of 96
 * and their gap of 8.
 */
import { RelicPlaces, TabChooser } from "./blocks"

export default (
  <TabChooser title="Relics of this plan" row="relicRoot" height={282}>
    <RelicPlaces />
  </TabChooser>
)
