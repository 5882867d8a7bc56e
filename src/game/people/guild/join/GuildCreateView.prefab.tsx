/*
 * Adds a guild flag, faint rays and a question to the shared text window, which here also shows a
 * price.
 */
import { GuildPinItem, Label, Node, Sprite } from "../../../../ui/kit"
import { TextWindow } from "../public/textWindow"

export default (
  <TextWindow title="A guild of your own" max={14} action="Create" priced>
    <Node name="pin" width={540} height={220}>
      <Sprite size={230} picture="kit/rays-230/gold" opacity={0.5} />
      <GuildPinItem scale={0.74} />
    </Node>
    <Label text="What will people call you?" color="soft" width={540} />
  </TextWindow>
)
