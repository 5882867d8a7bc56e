/*
 * Lays out a gem card: a head with icon, name and level, and below it five attribute lines. The
 * texts start empty, and ArtifactGemInfoShare finds the nodes by name, so a renamed node breaks
 * its lookups.
 */
import { Label, Node, Sprite } from "../../../../ui/kit"
import { cardSlots } from "./cardSlots"

const { width, height } = cardSlots.artifactGemInfoShare

/**
 * The lines start at 106 and are 29 apart, so the fifth ends at 106 + 4 * 29 + 28 = 250. The step
 * must equal LINE_HEIGHT in gemCard.ts, which shortens the background by it.
 */
export default (
  <Node width={width} height={height}>
    <Sprite name="bg" width={width} height={height} top={0} picture="kit/sheet-22/white" anchorY={1} />
    <Node name="nodeName" width={width} height={92} top={8}>
      <Sprite name="imgFrame" size={76} left={16}>
        <Sprite name="imgIcon" size={48} />
      </Sprite>
      <Label name="name" size="name" align="left" left={108} width={270} top={16} />
      <Label name="level" bold color="warm" align="left" left={108} width={120} top={50} />
    </Node>
    {[1, 2, 3, 4, 5].map((line, i) => (
      <Node name={`item${line}`} width={width - 40} height={28} top={106 + i * 29}>
        <Label name="txtBaseName" size="small" color="soft" align="left" left={0} width={210} />
        <Label name="txtBaseAttr" size="small" bold align="right" right={0} width={140} />
      </Node>
    ))}
  </Node>
)
