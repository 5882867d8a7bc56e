/*
 * Lays out the skill chooser; a row of 182 leaves 106 for the single line of slots, which is 96
 * high.
 */
import { SkillPlaces, TabChooser } from "./blocks"

export default (
  <TabChooser title="Skills of this plan" row="skillRoot" height={182}>
    <SkillPlaces />
  </TabChooser>
)
