/*
 * Builds the village page from homeEntries, with one node per house. MysteryMainView looks up the
 * children by paths such as `farm/lock/txtWhen`, and switches the lamp, sign, lock and marks on or
 * off. The `ground` node is the parent for the strolling hero.
 */
import { Column, Label, Node, Page, Sheet, Skeleton, Sprite } from "../../../ui/kit"
import { homeEntries } from "./homeEntries"

/**
 * The node sits 60 above the listed position and the house 60 below the node's centre, so the
 * offsets cancel out: the farm's node is at 204 + 60 = 264, and its house at 204 again.
 */
export default (
  <Page background="scenery/village/page">
    {homeEntries.map(({ node, text, at: [x, y, size] }) => (
      <Node name={node} width={200} height={200} x={x} y={y + 60} press={4}>
        <Skeleton
          name="house"
          skeleton={`effect/screen/village_${node}`}
          defaultAnimation="idle"
          y={-60}
          scale={size}
        />
        <Sprite name="lamp" size={170} y={-20} picture="kit/glow-170/FFD98A" opacity={0.75} active={false} />
        <Sheet name="sign" width={158} height={42} y={-92} look="paper" radius={16} pad={0}>
          <Label text={text} bold width={144} />
        </Sheet>
        <Sprite name="lock" width={180} height={86} y={-104} picture="kit/sheet-16/inset" active={false}>
          <Label text={text} size="small" bold color="soft" width={118} top={5} />
          <Label name="txtWhen" size="small" color="soft" width={170} lines={2} bottom={7} />
          <Sprite size={36} right={-14} top={-12} picture="kit/token-36/disabled/padlock" />
        </Sprite>
        <Column name="marks" live width={50} height={104} x={70} y={13} gap={4}>
          <Sprite name="mark" size={50} active={false} />
          <Sprite name="busy" size={50} picture="kit/token-50/gold/hourglass" active={false} />
        </Column>
      </Node>
    ))}
    <Node name="ground" width={10} height={10} />
  </Page>
)
