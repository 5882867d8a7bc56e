/*
 * Lays out a banner from top to bottom: flag, server label, then the part that `shows` selects.
 * The labels get names but no text here.
 */
import { Chosen, GuildPinItem, Label, Node, Row, Sprite } from "../../../../ui/kit"

/**
 * The keys are also the permitted values of `shows`, so a new one needs its own lower part. With
 * `war`, the block of height 70 starts at 226 - 70 = 156, below the top of `txtServer` at 116.
 */
const heights = { name: 200, war: 226 }

interface BannerProps {
  /**
   * Becomes the root node's name, not a label's text.
   */
  name: string
  /** The content below the server's number: its name, or its score and holy objects (`war`). */
  shows?: keyof typeof heights
}

/** A server with the flag of its best guild. */
export const Banner = ({ name, shows = "name" }: BannerProps) => (
  <Node name={name} width={150} height={heights[shows]} press={5}>
    {shows === "war" && <Chosen name="sel" width={150} height={heights.war} />}
    <Node name="flag" width={110} height={110} top={6}>
      <GuildPinItem scale={0.42} />
    </Node>
    <Label name="txtServer" size="name" width={140} top={116} />
    {shows === "name" && (
      <Label name="txtName" size="small" color="soft" lines={2} lineHeight={22} width={146} top={148} />
    )}
    {shows === "war" && (
      <Node name="war" width={150} height={70} bottom={0}>
        <Label name="txtScore" bold color="warm" width={140} top={0} />
        <Row name="holy" live width={148} height={44} bottom={0} gap={0}>
          {[1, 2, 3, 4].map(i => (
            <Node name={`b${i}`} width={37} height={44} press>
              <Sprite size={30} picture="kit/token-30/gold/crystal-shrine" />
            </Node>
          ))}
        </Row>
      </Node>
    )}
  </Node>
)
