/*
 * Lays out the common tab chooser with pet places in its rows.
 */
import { PetPlaces, TabChooser } from "./blocks"

export default (
  <TabChooser title="Pets of this plan" row="petRoot" height={182}>
    <PetPlaces />
  </TabChooser>
)
