/*
 * Lays out the runner page with a panel for strength and progress. The view looks up `way`,
 * `txtTotal` and `pbWay` by name, so these must match.
 */
import { Bar, Icon, Label, Sheet } from "../../../../ui/kit"
import { GamePage } from "../scene/GamePage"

export default (
  <GamePage text="Run, friends, run!">
    <Sheet name="way" row look="paper" radius={28} width={440} height={64} top={112} gap={12}>
      <Icon glyph="three-friends" size={38} color="violet" />
      <Label name="txtTotal" text="1" size="name" width={60} />
      <Bar name="pbWay" width={220} height={24} look="go" progress={0} />
      <Icon glyph="flying-flag" size={36} color="coral" />
    </Sheet>
  </GamePage>
)
