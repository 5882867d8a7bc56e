/*
 * Lays out a grid of personality types, four in a row, with a button below. Each cell holds four
 * coloured papers on top of each other, with a label of their own; PlayerMbtiView shows one of
 * them per cell.
 */
import { Button, Chosen, Label, List, type Look, Node, Sprite, Well, Window } from "../../../../ui/kit"

/**
 * The number of looks must equal BACKGROUNDS in PlayerMbtiView, which looks up paper0 to paper3 by
 * name.
 */
const papers: Look[] = ["violet", "teal", "blue", "orange"]

const cell = (
  <Node name="itemType" height={92} press>
    {papers.map((look, i) => (
      <Sprite name={`paper${i}`} width={132} height={80} picture={`kit/sheet-24/${look}`} active={i === 0}>
        <Label name="txtType" size="name" on={look} width={116} y={4} />
      </Sprite>
    ))}
    <Chosen width={144} height={92} radius={28} />
    <Sprite name="imgConfirmed" size={40} right={0} top={-4} picture="kit/token-40/go/tick" active={false} />
  </Node>
)

export default (
  <Window title="What are you like?" height={660}>
    <Node name="types" width={620} grow>
      <Well inset={0} />
      <List name="scroll" row={cell} columns={4} inset={4} />
    </Node>
    <Button name="btnChange" text="That's me" width={240} />
  </Window>
)
