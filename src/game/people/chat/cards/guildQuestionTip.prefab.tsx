/*
 * Lays out the notice that the guild's quiz has begun, with fixed text.
 */
import { Label, Sprite } from "../../../../ui/kit"
import { Paper } from "./papers"

export default (
  <Paper card="guildQuestionTip" press>
    <Sprite size={52} left={20} y={3} picture="kit/token-52/violet/help" />
    <Label text="The guild's quiz has begun. Tap for the rules." left={84} width={480} />
  </Paper>
)
