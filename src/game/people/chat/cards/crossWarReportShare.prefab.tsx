/*
 * Lays out the war report: four captions on plates, four empty number labels and an empty node
 * that holds the character's model.
 */
import { Label, Node, Sprite } from "../../../../ui/kit"
import { Paper } from "./papers"

/**
 * The order is fixed by CrossWarReportView, which writes the matching values to num1 up to num4.
 * Moving a caption here without its number mislabels the value.
 */
const lines = ["Our realm's place", "My place", "Monsters beaten", "My points"]

export default (
  <Paper card="crossWarReportShare">
    <Sprite name="img" width={432} height={236} y={3} picture="kit/plain-16/violet" opacity={0.3} />
    <Label text="War of the realms" size="name" width={400} top={16} />
    {lines.map((text, i) => (
      <Sprite width={252} height={36} right={20} top={62 + i * 43} picture="kit/plain-14/inset">
        <Label text={text} size="small" color="soft" align="left" left={12} width={170} />
      </Sprite>
    ))}
    {lines.map((_, i) => (
      <Label name={`num${i + 1}`} bold color="warm" align="right" width={70} right={32} top={64 + i * 43} />
    ))}
    <Node name="model" width={10} height={10} x={-140} y={-92} scale={1.7} />
  </Paper>
)
