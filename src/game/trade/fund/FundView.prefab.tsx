import { Bar, Button, Row, Sprite, Well, Window } from "../../../ui/kit"
import { LadderList, TrackHeads } from "../../shared/ladder/parts"

export default (
  <Window LanguageNo={0} height={1120} gap={8}>
    <Row name="progress" width={600} height={72} gap={16}>
      <Sprite name="imgSign" size={64} />
      <Bar height={32} label="txtProgress" width={500} />
    </Row>
    <TrackHeads />
    <Well grow>
      <LadderList />
    </Well>
    <Button name="btnAll" text="Claim all" badge />
  </Window>
)
