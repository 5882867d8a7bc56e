/*
 * Lays out the statue chooser; the row height of 310 is only a start, as the view sets it anew
 * from the number of attributes.
 */
import { StatueLines, TabChooser } from "./blocks"

export default (
  <TabChooser title="Statue of this plan" row="statueRoot" height={310}>
    <StatueLines top={8} />
  </TabChooser>
)
