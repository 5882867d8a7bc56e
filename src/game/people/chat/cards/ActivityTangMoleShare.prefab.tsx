/*
 * Lays out a card that shows a score and a level beside a picture.
 */
import { Label, Node, Sprite } from "../../../../ui/kit"
import { Paper } from "./papers"

/**
 * The caption and the number fill `nodeScore` exactly, 170 + 110 = 280, so widening either makes
 * them overlap.
 */
export default (
  <Paper card="ActivityTangMoleShare">
    <Sprite size={88} left={16} y={3} picture="kit/token-88/orange/mole" />
    <Node name="nodeText" width={290} height={104} right={8} top={8}>
      <Node name="nodeScore" width={280} height={44} top={8}>
        <Label text="Score" size="name" align="left" left={0} width={170} />
        <Label name="txtNum" size="title" color="warm" align="right" right={0} width={110} />
      </Node>
      <Label name="txtLevel" size="small" color="soft" align="left" width={280} bottom={14} />
    </Node>
  </Paper>
)
