import { Button, Node, Page } from "../../../ui/kit"

/** The video leaves room for the skip button, which stays usable if the video doesn't play. */
export default (
  <Page background="scenery/night/page">
    <Node name="video" left={0} right={0} top={0} bottom={132} components={[{ type: "VideoPlayer" }]} />
    <Button name="btnSkip" text="Skip" look="quiet" right={28} bottom={28} />
  </Page>
)
