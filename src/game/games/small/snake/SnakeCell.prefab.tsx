import { Node, Sprite } from "../../../../ui/kit"

/** One cell of the snake. Only one of its pictures is shown at a time. */
export default (
  <Node width={50} height={50} anchorX={0} anchorY={0}>
    {["head", "body", "tail", "back", "tripe"].map(picture => (
      <Sprite name={picture} size={50} picture={`games/snake/${picture}`} active={false} />
    ))}
  </Node>
)
