/*
 * Lays out a picture, a text and one button, which the view looks up as "btnGo".
 */
import { Button, Label, Sprite, Window } from "../../../ui/kit"

export default (
  <Window title="Our site" width={600} gap={24}>
    <Sprite size={170} picture="kit/token-170/sky/earth-africa-europe" />
    <Label text="Our own shop has gifts that no other has." lines={2} width={500} />
    <Button name="btnGo" text="Open it" look="gold" badge width={280} />
  </Window>
)
