/*
 * Lays out the night page of the job animation: rays, a burst effect and nodeModel, which holds
 * the figure.
 */
import { Node, Page, Skeleton, Sprite } from "../../../ui/kit"

export default (
  <Page background="scenery/night/page">
    <Sprite size={900} y={40} picture="kit/rays-900/gold" opacity={0.4} />
    <Skeleton name="below" skeleton="effect/screen/burst" defaultAnimation="idle" scale={3} y={40} />
    <Node name="nodeModel" width={240} height={300} y={-120} scale={2.6} />
  </Page>
)
