/*
 * Lays out a small window with a lit warrior above a list whose rows are single text labels.
 */
import { Label, List, Window } from "../../../../ui/kit"
import { Warrior } from "../hud/Warrior"

const line = <Label name="itemLine" size="name" width={480} />

export default (
  <Window width={620} title="Your invasion" gap={16}>
    <Warrior rays="gold" light={0.6} />
    <List name="listReport" row={line} width={500} height={170} gap={12} />
  </Window>
)
