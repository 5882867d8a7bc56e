/*
 * Lays out the devour page with a time panel above the scene. Bar and text start at the full 30
 * seconds of the limit.
 */
import { Bar, Icon, Label, Sheet } from "../../../../ui/kit"
import { GamePage } from "../scene/GamePage"

export default (
  <GamePage text="Grow, then eat a king">
    <Sheet name="time" row look="paper" radius={28} width={400} height={64} top={112} gap={12}>
      <Icon glyph="hourglass" size={34} color="coral" />
      <Bar name="pbTime" width={220} height={24} look="gold" progress={1} />
      <Label name="txtTime" text="00:30" size="name" width={60} />
    </Sheet>
  </GamePage>
)
